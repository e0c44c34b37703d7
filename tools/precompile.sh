#!/usr/bin/env bash
# precompile.sh HEADER OUTPUT COMPILER FLAG…: precompiles a header for the build.
# The result names files by their absolute paths, so each checkout makes its own. The compiler cache looks at the
# checksum beside it instead, which is the same in every checkout.
set -euo pipefail
header=$1 output=$2
shift 2
"$@" -x c++-header -E -P -dD "$header" | sha256sum >"$output.sum"
"$@" -x c++-header -fpch-instantiate-templates -fpch-codegen -Xclang -fno-pch-timestamp -MD -MF "$output.d" \
  "$header" -o "$output"
