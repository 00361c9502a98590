# For play and test: installs what is missing on this machine. Arguments of prepare: further system packages.

missing() {
    local package
    for package in "$@"; do
        dpkg-query -W -f='${db:Status-Abbrev}' "$package" 2>/dev/null | grep -q '^ii' || echo "$package"
    done
}

as_root() {
    if [ "$(id -u)" = 0 ]; then "$@"
    elif command -v sudo >/dev/null; then sudo "$@"
    else return 1
    fi
}

install() {
    echo "正在安装：$*" >&2
    as_root apt-get update -q >/dev/null &&
        as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends "$@" >/dev/null
}

has_sdk() {
    command -v dotnet >/dev/null && dotnet --list-sdks | grep -q '^10\.'
}

prepare() {
    if command -v apt-get >/dev/null; then
        local packages
        packages=$(missing libdbus-1-3 libegl1 libgl1 \
            libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1 \
            libwayland-client0 libwayland-cursor0 libwayland-egl1 libxkbcommon0 libdecor-0-0 libdecor-0-plugin-1-cairo "$@")
        # Debian 13 has renamed this one.
        [ -z "$(missing libasound2t64)" ] || packages+=$(missing libasound2 | sed 's/^/ /')
        if [ -n "$packages" ]; then
            install $packages || echo "有软件包没有装上，请以管理员身份运行：apt-get install" $packages >&2
        fi
    fi

    # Without other languages the SDK needs no package for them, and test can read its sums.
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 MSBUILDTERMINALLOGGER=off DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
    has_sdk && return
    apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1 && install dotnet-sdk-10.0
    has_sdk && return
    echo "没有找到 .NET 10 SDK，请先安装：https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    return 1
}

# Says nothing unless it fails.
quietly() {
    local report
    report=$("$@" 2>&1) || { echo "$report" >&2; return 1; }
}
