# Shared by ./play and ./test: what the machine needs, and one way to build.

play_packages="build-essential cmake ninja-build ccache mold pkg-config python3 librsvg2-bin
  libsdl2-dev libepoxy-dev libopenal-dev libsndfile1-dev libfreetype-dev libfontconfig-dev nlohmann-json3-dev libstb-dev
  libgl1-mesa-dri libegl1 fonts-bebas-neue fonts-lxgw-wenkai"
test_packages="libgtest-dev"

# Installs what is missing, saying what it is; without anything missing it needs no network and no rights.
install_missing() {
  local missing="" name
  for name in "$@"; do
    [ "$(dpkg-query -W -f='${db:Status-Status}' "$name" 2>/dev/null)" = installed ] || missing="$missing $name"
  done
  [ -n "$missing" ] || return 0
  echo "Installing:$missing" >&2
  local as_root=""
  [ "$(id -u)" = 0 ] || as_root=sudo
  $as_root apt-get update -qq
  DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

# build KIND TARGET…: into build/KIND, saying little when nothing changed.
build() {
  local kind=$1; shift
  local folder="$home/build/$kind"
  if [ ! -f "$folder/build.ninja" ]; then
    local flags=""
    [ "$kind" = test ] && flags="-DSANITIZE=ON -DTESTS=ON"
    [ "$kind" = play ] && flags="-DBENCH=ON"
    cmake -S "$home" -B "$folder" -G Ninja $flags >/dev/null
  fi
  ninja -C "$folder" --quiet "$@" >&2
}
