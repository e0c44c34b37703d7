/*
 * Sets the texts and pictures of a header for the lobby. Values out of range are logged by Exists
 * and leave the display as it was; the time is taken unchecked. DigitPair draws a count by
 * switching on one picture out of ten for each digit.
 */
#include "game/view/gvg_out_battle/GvgTopHeaderParts.h"

#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::GvgOutBattle {

static bool Exists(bool condition) {
  if (!condition) Log::Error("値が存在しない");
  return condition;
}

void GvgTopHeaderParts::DigitPair::Show(int count) {
  // Two digits at most: 12 lights 1 and 2, 7 lights just the ones, and 105 would light 0 and 5.
  const int tens = count / 10 % 10, ones = count % 10;
  for (int digit = 0; digit < 10; digit++) {
    tensImageList[digit]->SetActive(count >= 10 && digit == tens);
    onesImageList[digit]->SetActive(digit == ones);
  }
}

void GvgTopHeaderParts::SetGvgPointImageView(int win, int lose) {
  if (!Exists(win >= 0 && lose >= 0)) return;
  gvgWinPointImages->Show(win);
  gvgLosePointImages->Show(lose);
}

void GvgTopHeaderParts::SetGvgRankCountValueText(int up, int down) {
  // Zero is refused here, though it is a fine count of points above.
  if (!Exists(up > 0 && down > 0)) return;
  gvgRankCountValueText->SetText(std::to_string(up) + LocalizationManager::LocalizeScript("勝で昇格、") +
                                 std::to_string(down) + LocalizationManager::LocalizeScript("敗で降格"));
}

void GvgTopHeaderParts::SetNextGvgTimeValueText(DateTime time) { nextGvgTimeValueText->SetText(time.ToString("t")); }

void GvgTopHeaderParts::SetGuildRankImageView(int rank) {
  if (Exists(rank >= 0)) guildRankImageList->SetGuildRankView(rank);
}

void GvgTopHeaderParts::GvgTopHeaderPartsView() {
  SetGvgPointImageView(12, 3);
  SetGvgRankCountValueText(3, 2);
  SetNextGvgTimeValueText(ServerTime::Now());
  SetGuildRankImageView(0);
}

}  // namespace Varek::View::GvgOutBattle
