/*
 * Builds the property list that records the hash of each resource in a macOS application. The
 * public 写 hashes the contents it is given and adds the two rule tables, which the private 写 turns
 * into XML. 表 and 指纹 make the dictionary and data elements they share.
 */
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;

namespace 青砚山.发行;

/// <summary>macOS 应用里的 CodeResources：除了程序和 Info.plist，每个文件各是什么内容。</summary>
static class 应用封条
{
    /// <summary>哪些文件要封，是 macOS 定的，照着写它才认。</summary>
    static readonly (string 路径, string? 怎样, int 权重)[] 旧规矩 =
    [
        ("^Resources/", null, 1),
        (@"^Resources/.*\.lproj/", "optional", 1000),
        (@"^Resources/.*\.lproj/locversion.plist$", "omit", 1100),
        (@"^Resources/Base\.lproj/", null, 1010),
        ("^version.plist$", null, 1),
    ],
    规矩 =
    [
        (@".*\.dSYM($|/)", null, 11),
        (@"^(.*/)?\.DS_Store$", "omit", 2000),
        ("^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/", "nested", 10),
        ("^.*", null, 1),
        (@"^Info\.plist$", "omit", 20),
        (@"^PkgInfo$", "omit", 20),
        ("^Resources/", null, 20),
        (@"^Resources/.*\.lproj/", "optional", 1000),
        (@"^Resources/.*\.lproj/locversion.plist$", "omit", 1100),
        (@"^Resources/Base\.lproj/", null, 1010),
        ("^[^/]+$", "nested", 10),
        (@"^embedded\.provisionprofile$", null, 20),
        (@"^version\.plist$", null, 20),
    ];

    /// <param name="各文件">Resources 里的。</param>
    public static byte[] 写(IReadOnlyDictionary<string, byte[]> 各文件)
    {
        // The older section lists SHA-1 hashes directly, the newer one wraps SHA-256 in a hash2
        // entry, and each has its own rules. Keys are relative to Contents, hence the Resources/
        // prefix, and must match the paths used when packing.
        XElement 全部 = 表(
            ("files", 表([.. 各文件.Select(static 一份 => ("Resources/" + 一份.Key, 指纹(SHA1.HashData(一份.Value))))])),
            ("files2", 表([.. 各文件.Select(static 一份 => ("Resources/" + 一份.Key, 表(("hash2", 指纹(SHA256.HashData(一份.Value))))))])),
            ("rules", 写(旧规矩)),
            ("rules2", 写(规矩)));
        // XElement escapes characters such as & in file names, which plain string building would
        // not.
        return Encoding.UTF8.GetBytes($"""
            <?xml version="1.0" encoding="UTF-8"?>
            <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
            {new XElement("plist", new XAttribute("version", "1.0"), 全部)}
            """);
    }

    /// <summary>
    /// The shortest form that says enough: weight 1 with no action is just true, another weight
    /// becomes a dictionary with that weight, and an action is added as a key. So ("^PkgInfo$",
    /// "omit", 20) gives omit = true and weight = 20.
    /// </summary>
    static XElement 写((string 路径, string? 怎样, int 权重)[] 各条) => 表([.. 各条.Select(static 条 => (条.路径, 条 switch
    {
        { 怎样: null, 权重: 1 } => new XElement("true"),
        { 怎样: null } => 表(("weight", new("real", 条.权重))),
        _ => 表((条.怎样, new("true")), ("weight", new("real", 条.权重))),
    }))]);

    /// <summary>
    /// A plist dictionary is a flat run of key, value, key, value, so each pair becomes two sibling
    /// elements.
    /// </summary>
    static XElement 表(params (string 键, XElement 值)[] 各项) => new("dict", 各项.SelectMany(static 项 => (XElement[])[new("key", 项.键), 项.值]));

    static XElement 指纹(byte[] 内容) => new("data", Convert.ToBase64String(内容));
}
