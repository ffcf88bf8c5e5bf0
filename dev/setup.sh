# Shared by ./play and ./test: what the machine needs, and one way to build.

play_packages="build-essential cmake ninja-build ccache mold pkg-config python3 librsvg2-bin
  libsdl2-dev libepoxy-dev libopenal-dev libsndfile1-dev libfreetype-dev libfontconfig-dev nlohmann-json3-dev libstb-dev
  libgl1-mesa-dri libegl1 fonts-bebas-neue fonts-lxgw-wenkai"
test_packages="libgtest-dev"

# Installs what is missing, saying what it is; without anything missing it needs no network and no rights.
install_missing() {
  local there name missing="" as_root=""
  there=$(dpkg-query -W -f='${Package}:${db:Status-Status} ' "$@" 2>/dev/null || true)
  for name in "$@"; do
    [[ " $there" == *" $name:installed "* ]] || missing="$missing $name"
  done
  [ -n "$missing" ] || return 0
  echo "Installing:$missing" >&2
  if [ "$(id -u)" != 0 ]; then
    as_root=sudo
    command -v sudo >/dev/null || { echo "There is no sudo here: install them as root, then call this again." >&2; exit 1; }
  fi
  $as_root apt-get update -qq
  $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

# build KIND TARGET…: into build/KIND, saying little when nothing changed.
build() {
  local kind=$1 progress=--quiet; shift
  local folder="$home/build/$kind"
  if [ ! -f "$folder/build.ninja" ]; then
    echo "Building in build/$kind: the first time takes some minutes" >&2
    local flags=""
    [ "$kind" = test ] && flags="-DSANITIZE=ON -DTESTS=ON"
    cmake -S "$home" -B "$folder" -G Ninja $flags >/dev/null
  fi
  [ -t 2 ] && progress=""   # on a terminal one line tells how far it is
  (cd "$folder" && ninja $progress "$@") >&2
}
