#!/usr/bin/python3
"""Makes resources/字体: the game's own font, reduced from 霞鹜文楷 to the characters that can appear.

Run it again when the game's texts take a character that the font lacks (a check tells which):
    apt-get install fonts-lxgw-wenkai python3-fonttools
    tools/font.py
"""
import re
import subprocess
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

HOUSE = Path(__file__).resolve().parent.parent
FONTS = Path("/usr/share/fonts/truetype/lxgw-wenkai")
LICENCE = Path("/usr/share/doc/fonts-lxgw-wenkai/copyright")
TARGET = HOUSE / "resources/字体"

# The licence keeps "LXGW" and "霞鹜" for the unchanged font.
FAMILY, CHINESE_FAMILY = "Qingyan Kai", "青砚楷体"
COPYRIGHT, SUBFAMILY, TRADEMARK, LICENCE_TEXT, LICENCE_ADDRESS = 0, 2, 7, 13, 14


def characters():
    """What players write (GB 2312, Latin, punctuation), and whatever the game's own texts hold."""
    simplified = bytes(byte for row in range(0xA1, 0xF8) for cell in range(0xA1, 0xFF) for byte in (row, cell))
    wanted = set(simplified.decode("gb2312", "ignore"))
    wanted.update(map(chr, [*range(0x20, 0x7F), *range(0xA0, 0x180), *range(0x2010, 0x2028)]))
    texts = subprocess.run(["git", "ls-files", "-z", "rules", "screens", "desktop/*.cs", "resources/*.xml", "resources/*.json", "resources/配置文件/*.txt"], cwd=HOUSE, capture_output=True, check=True)
    for file in texts.stdout.decode().rstrip("\0").split("\0"):
        wanted.update((HOUSE / file).read_text("utf-8-sig"))
    return wanted


def reduce(weight, wanted):
    font = TTFont(FONTS / f"LXGWWenKai-{weight}.ttf", recalcTimestamp=False)
    options = Options(drop_tables=["BASE", "GDEF", "GSUB", "vhea", "vmtx"], glyph_names=False, notdef_outline=True, recalc_timestamp=False)
    subsetter = Subsetter(options)
    subsetter.populate(text="".join(wanted))
    subsetter.subset(font)

    names = font["name"]
    names.names = [name for name in names.names if name.platformID == 3 and name.langID == 0x409
                   and name.nameID in (COPYRIGHT, SUBFAMILY, TRADEMARK, LICENCE_TEXT, LICENCE_ADDRESS)]
    full, plain = f"{FAMILY} {weight}", f"{FAMILY}-{weight}".replace(" ", "")
    for number, text in {1: FAMILY, 3: full, 4: full, 5: "Version 1.0", 6: plain}.items():
        names.setName(text, number, 3, 1, 0x409)
    names.setName(CHINESE_FAMILY, 1, 3, 1, 0x804)
    font.save(TARGET / f"{plain}.ttf")
    print(f"{plain}: {len(font.getBestCmap())} characters")
    return names.getDebugName(COPYRIGHT).replace("\r", "")


def licence(copyright):
    paragraph = re.search(r"^License: OFL-1\.1\n((?: .*\n)+)", LICENCE.read_text("utf-8"), re.M)[1]
    text = re.sub(r"^ \.?", "", paragraph, flags=re.M).strip()
    (TARGET / "OFL.txt").write_text(f"""{CHINESE_FAMILY}（{FAMILY}）: 霞鹜文楷 (LXGW WenKai), reduced to the characters of this game.

{copyright}
With Reserved Font Names "霞鹜" and "LXGW".

This Font Software is licensed under the SIL Open Font License, Version 1.1.

{text}
""", "utf-8")


TARGET.mkdir(exist_ok=True)
licence([reduce(weight, characters()) for weight in ("Regular", "Bold")][0])
