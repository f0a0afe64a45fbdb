# Sourced by play and test: sees to what the game needs on this machine.

# Containers may come without a home; dotnet and NuGet need a place of their own.
if [ -z "${HOME:-}" ] || [ ! -w "$HOME" ]; then
    HOME=$(mktemp -d)
    export HOME
fi
# Mistvale compares no words by the rules of a country, so it can do without that library.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en

if ! command -v dotnet >/dev/null; then
    echo "Mistvale needs the .NET SDK, version 10 or newer. It is here: https://dotnet.microsoft.com/download" >&2
    exit 1
fi

# Where nothing tells which libraries there are, they are taken for granted.
libraries=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null)
has_library() { [ -z "$libraries" ] || grep -q "$1" <<<"$libraries"; }
has_screen() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

# On Linux: what NuGet fetches with, OpenGL, the way to a screen, and a virtual screen where there is none.
install_missing() {
    [ "$(uname)" = Linux ] || return 0
    local missing=()
    has_library libssl.so || missing+=(ca-certificates)
    has_library libGL.so.1 || missing+=(libgl1 libgl1-mesa-dri)
    has_library libX11.so.6 && has_library libXext.so.6 || missing+=(libx11-6 libxext6)
    for library in cursor:libxcursor1 i:libxi6 randr:libxrandr2; do
        has_library "libX${library%:*}.so" || missing+=("${library#*:}")
    done
    has_screen || command -v Xvfb >/dev/null || missing+=(xvfb libgl1-mesa-dri)
    [ ${#missing[@]} -gt 0 ] || return 0

    if [ "$(id -u)" != 0 ] || ! command -v apt-get >/dev/null; then
        echo "Please install these packages first: ${missing[*]}" >&2
        return 1
    fi
    echo "Installing ${missing[*]}"
    export DEBIAN_FRONTEND=noninteractive
    { apt-get update -qq && apt-get install -y -qq --no-install-recommends "${missing[@]}"; } </dev/null >/dev/null
}

# Starts a virtual screen where there is none; it goes when the script ends.
borrow_screen() {
    [ "$(uname)" = Linux ] || return 0
    has_screen && return 0
    local number
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1920x1080x24 -nolisten tcp 3>"$number" >/dev/null 2>&1 </dev/null &
    screen=$!
    trap 'kill "$screen" 2>/dev/null' EXIT
    for _ in $(seq 100); do
        [ -s "$number" ] && break
        sleep .1
    done
    DISPLAY=:$(cat "$number")
    rm "$number"
    # Where there is no screen there is no sound card either.
    export DISPLAY SDL_AUDIODRIVER=dummy ALSOFT_DRIVERS=null
}
