#!/usr/bin/env bash
# Makes the pictures of the documents anew, or those that are named: tools/pictures.sh title home
set -euo pipefail
cd "$(dirname "$0")/.."
source tools/setup.sh
# Name, height, and what stands there in a row: steps of walks, or a whole walk but for the screen on which it begins. Of
# steps with the same words the last one counts.
pictures='
game 470 RoomChatWalk.TheGuildTalks/01-start \
  BattleStage.FiveAgainstFiveFitTheUsualScreenAndTheCloseUpOfASkillKeepsAllEnemies/skill \
  GachaDrawWalk.ElevenBooksOneByOneAndThenAllAtOnce/all-books \
  GuildBattle.TheEveLeadsToTheFieldWhereEnemiesAreTouched/drag-Enemy2 \
  ChampionshipWalk.ABracketGrowsOnceAndLeadsToTheChampion/eight-lines \
  ShootingGame.OneFingerHoldsTheStickWhileAnotherFires/tap-autoAttackButton
title 667 EffectSheet.WholePicturesPlayToTheirEnds/frozen
home 800 RoomChatWalk.TheGuildTalks/01-start
screen 667 PresentBoxWalk.FromHomePresentsAreBrowsedReceivedAndFoundInTheHistory/tap-presentboxButton
popup 667 ItemShopWalk.WhatIsTooDearLeadsToTheCrystalsAndIsBoughtOnReturn/tap-plusButton
developers-console 667 ToolsWalk.TheConsoleSwitchesReadsAndCommands/console
quest-battle 667 BattleStage.ABossIsAnnouncedByNameAndGrowsInACloseUp/entrance
gallery-road 1334 Gallery.Battles/road
gallery-dragon 1334 Gallery.Battles/market
gallery-boss 1334 Gallery.Battles/orchard-deep
gallery-jobs 1334 Gallery.Motions/02-jobs
gallery-job-motions 1334 Gallery.EveryMotionPlaysToItsEndAndKeepsTheFigureTogether/02-motions
gallery-enemies 1334 Gallery.Motions/enemies
gallery-enemy-motions 1334 Gallery.Motions/enemy-motions
gallery-hits 1334 Gallery.EffectsPlayAndEnd/02-hits
gallery-effects 1334 Gallery.EffectsPlayAndEnd/04-effects
gallery-popup 1334 Gallery.LargeArtInAMaskedPopup/popup
effects 445 EffectSheet.EachPlaysToItsEnd
effects-driven 890 EffectSheet.DrivenMaterialsShowOnPicturesAndInAMask/driven
effects-whole 300 EffectSheet.WholePicturesPlayToTheirEnds
effects-cards 445 EffectSheet.CardsAppearAndBurn
effects-story 445 EffectSheet.AStorysPageBurnsThenItsStillsAndTheMusicStopsInTheDark
effects-home 890 HomeEffects.TheBoughsSwayInTurnAndAgainAfterADetailScreen/pollen
'
names=$(grep -o '^[a-z-]\+' <<<"$pictures")
for name; do
  grep -qxF -e "$name" <<<"$names" || { echo "There is no picture \"$name\", but these:" $names >&2; exit 1; }
done
export SHOTS=$PWD/build/pictures
install_packages
build test test_play
rm -rf "$SHOTS"
mkdir "$SHOTS"

while read name height shown; do  # a backslash goes on with the next line
  [[ $name && (" $* " = *" $name "* || $# = 0) ]] || continue
  width=$((height * 750 / 1334)) x=0 row=
  for step in $shown; do
    walk=${step%/*}
    [ -f "$SHOTS/$walk.png" ] || build/test/test_play --gtest_filter="$walk" </dev/null >"$SHOTS/log" ||
      { cat "$SHOTS/log"; exit 1; }
    if [[ $step = */* ]]; then
      files=$(cd "$SHOTS" && ls "$walk/"*"${step#*/}"*.png | tail -1)
    else
      files=$(cd "$SHOTS" && ls "$walk/"*.png | tail -n +2)
    fi
    for file in $files; do
      row+="<image x='$x' width='$width' height='$height' xlink:href='$file'/>"
      x=$((x + width + 8))
    done
  done
  echo "<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink'
    width='$((x - 8))' height='$height'>$row</svg>" >"$SHOTS/row.svg"
  rsvg-convert "$SHOTS/row.svg" -o "$SHOTS/row.png"
  cwebp -quiet -q 82 "$SHOTS/row.png" -o "docs/$name.webp"
done <<<"$pictures"
