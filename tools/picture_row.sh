#!/usr/bin/env bash
# Makes docs/game.webp, the row of pictures in the README: plays some walks and keeps a picture of each.
set -euo pipefail
cd "$(dirname "$0")/.."
source tools/setup.sh
pictures=(
  RoomChatWalk.TheGuildTalks/start
  BattleStage.FiveAgainstFiveFitTheUsualScreenAndTheCloseUpOfASkillKeepsAllEnemies/skill
  GachaDrawWalk.ElevenBooksOneByOneAndThenAllAtOnce/all-books
  GuildBattle.TheEveLeadsToTheFieldWhereEnemiesAreTouched/drag-Enemy2
  ChampionshipWalk.ABracketGrowsOnceAndLeadsToTheChampion/eight-lines
  ShootingGame.OneFingerHoldsTheStickWhileAnotherFires/tap-autoAttackButton
)
width=264 height=470 gap=8
export SHOTS=$PWD/build/picture-row
install_packages
build test test_play
row=
x=0
for picture in "${pictures[@]}"; do
  walk=${picture%/*}
  build/test/test_play --gtest_filter="$walk" >"$SHOTS.log" || { cat "$SHOTS.log"; exit 1; }
  step=${picture#*/}
  file=$(cd "$SHOTS" && find "$walk" -name "*-$step.png" -o -name "*-$step-in-*.png")
  row+="<image x='$x' width='$width' height='$height' xlink:href='$file'/>"
  x=$((x + width + gap))
done
echo "<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink'
  width='$((x - gap))' height='$height'>$row</svg>" >"$SHOTS/row.svg"
rsvg-convert "$SHOTS/row.svg" -o "$SHOTS/row.png"
cwebp -quiet -q 82 "$SHOTS/row.png" -o docs/game.webp
