// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/OlderBattleShapes.h"

#include "engine/core/Log.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::GvgOutBattle {

// Writes values into the labels of guild battle pages, with ExistingValue::Check in front of each
// write. Check logs a missing value and hands the answer back, so that the caller can leave the
// old text in place. The least number that counts as existing is up to the caller.
bool ExistingValue::Check(bool exists) {
  if (!exists) Log::Error("値が存在しない");
  return exists;
}

void ExistingValue::Write(Text& text, const std::string& words) {
  if (Check(!words.empty())) text.SetText(words);
}

// The limit is inclusive: with a least of 1, a zero is an error, while with 0 it is written.
void ExistingValue::Write(Text& text, int64_t number, int64_t least) {
  if (Check(number >= least)) text.SetText(ToStringExtand::ToStringWithComma(number));
}

void CountedRanksPopup::SetBattleEventName(const std::string& name) {
  if (ExistingValue::Check(!name.empty()))
    rankingResultText->SetText(
        name + LocalizationManager::LocalizeScript(LocalizationManager::ReplaceLinebreaker(countedText)));
}

void CountedRanksPopup::SetObtainRingMessage(int exp) {
  if (!ExistingValue::Check(exp >= 1)) return;
  ringExpResultText->SetText(LocalizationManager::LocalizeScript("獲得リングExpは") +
                             ToStringExtand::ToStringWithComma(exp) + LocalizationManager::LocalizeScript("でした。"));
}

void CountedRanksPopup::SetPosition(RankType type, int rank, int total) {
  constexpr TextKey place{51167};
  // Only the lower limits are checked; the rank is not compared with the total.
  if (!ExistingValue::Check(rank >= 1 && total >= 1)) return;
  // The labels have to stand in the order of RankType. Rank 3 of 50 passes "3/50" to the text key.
  positionTexts.at(static_cast<size_t>(type))->SetText(place(std::to_string(rank) + "/" + std::to_string(total)));
}

void ContributionRow::SetRankValue(int rank) {
  if (ExistingValue::Check(rank >= 1)) rankValueText->SetText(std::to_string(rank));
}

}  // namespace Varek::View::GvgOutBattle
