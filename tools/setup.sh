# Sourced by play, test and lint: a steady environment, and the libraries and fonts that the system lacks.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 LC_ALL=C.UTF-8

# Some accounts have no home that can be written.
if [ ! -w "${HOME:-/nowhere}" ]; then
    export HOME="$root/artifacts/home"
    mkdir -p "$HOME"
fi

say() { echo "$*" >&2; }

missing=()

# need PACKAGE TEST...: notes the Debian package unless the test passes.
need() {
    local package=$1
    shift
    "$@" || missing+=("$package")
}

# A grep that left at its first find would break the pipe, and so fail.
has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p | grep -E "^\s*$1 " >/dev/null; }
has_file() { [ -n "$(find -L "${@:2}" -name "$1" -print -quit 2>/dev/null)" ]; }

need_fonts() {
    need libfontconfig1 has_library 'libfontconfig\.so\.1'
    need fonts-noto-cjk has_file 'NotoSansCJK*' /usr/share/fonts /usr/local/share/fonts "$HOME/.local/share/fonts"
}

need_screen() {
    need libgl1 has_library 'libGL\.so\.1'
    need libglx-mesa0 has_library 'libGLX_[a-z]+\.so\.0'
    need libgl1-mesa-dri has_file '*_dri.so' /usr/lib /usr/lib64
    need libx11-6 has_library 'libX11\.so\.6'
    need libxcursor1 has_library 'libXcursor\.so\.1'
    need libxi6 has_library 'libXi\.so\.6'
    need libxinerama1 has_library 'libXinerama\.so\.1'
    need libxrandr2 has_library 'libXrandr\.so\.2'
    [ -n "${DISPLAY:-}" ] || need xvfb command -v Xvfb >/dev/null
}

# Whatever is drawn from now on opens on a screen that nobody sees, and reaches neither the user's keyring nor their notifications.
leave_desktop() {
    unset DISPLAY WAYLAND_DISPLAY
    export DBUS_SESSION_BUS_ADDRESS=disabled:
}

need_dotnet() {
    command -v dotnet >/dev/null && return
    say "The .NET 10 SDK is missing: Ubuntu has it as dotnet-sdk-10.0, others find it at https://dotnet.microsoft.com/download"
    exit 1
}

install_missing() {
    need_dotnet
    [ ${#missing[@]} -gt 0 ] || return 0
    local as_root=()
    [ "$(id -u)" = 0 ] || as_root=(sudo)
    if command -v apt-get >/dev/null && command -v "${as_root[0]:-env}" >/dev/null; then
        say "Installing what this system lacks: ${missing[*]}"
        # One of the system's sources may be broken without being needed. A machine that has just started may be updating itself.
        "${as_root[@]}" sh -c 'apt-get update -q
            DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=600 -y -q --no-install-recommends "$@"' \
            - "${missing[@]}" >&2 && return
    fi
    # Another Chinese font will do where this one can't be had.
    [ "${missing[*]}" != fonts-noto-cjk ] || [ -z "$(fc-list :lang=zh-cn 2>/dev/null)" ] || return 0
    say "This system lacks what these Debian packages hold, please install them: ${missing[*]}"
    exit 1
}

# quietly COMMAND...: shows what it printed only if it fails. Builds tell each error again at their end.
quietly() {
    local output
    output=$("$@" 2>&1) || { printf '%s\n' "$output" | awk '!told[$0]++' >&2; return 1; }
}

# alone COMMAND...: one at a time in this work tree. What it leaves running, as compilers are, doesn't keep the lock.
alone() {
    mkdir -p "$root/artifacts"
    [ -w "$root/artifacts" ] || {
        say "$root/artifacts belongs to another user, perhaps since a start with sudo. This gives it back: sudo chown -R $(id -un) '$root'"
        exit 1
    }
    {
        # Not every system has the command flock; the lock stays with the shell when perl is gone. Without perl nobody waits.
        ! command -v perl > /dev/null || perl -e 'open my $lock, ">&=9"; flock $lock, 6 or print STDERR "Waiting for another build\n" and flock $lock, 2'
        "$@" 9>&-
    } 9>"$root/artifacts/lock"
}

# What a build prints is kept back, so the packer tells the terminal by itself how far it is.
! [ -t 2 ] || export WATCHED_ON=$(tty <&2)

# What a build reads. Tests read more.
sources=("$root"/{src,tools,content,Directory.*})

# build PROJECT PROGRAM...: does nothing where the programs are there and no source changed since the last time.
build() { alone renew "$@"; }

renew() {
    local project=$1 stamp="$root/artifacts/built-${1//\//-}"
    shift
    if [ -f "$stamp" ] && ls "$@" >/dev/null 2>&1 && [ -z "$(find "${sources[@]}" -newer "$stamp" -print -quit 2>/dev/null)" ]; then
        return
    fi
    say "Building"
    touch "$stamp.new"
    quietly dotnet build "$root/$project" -v quiet
    mv "$stamp.new" "$stamp"
    # Whoever builds everything has built the game.
    [ "$project" != Palace.slnx ] || cp -p "$stamp" "$root/artifacts/built-src-Desktop"
}
