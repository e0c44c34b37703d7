/*
 * Draws a row for one battle. SetData copies what the row needs, and SetUI sets the number, icon
 * and time, then chooses between a waiting text and the full GvgScheduleParts. The parts get their
 * values from the stored record, so SetUI has to follow SetData.
 */
#include "game/view/gvg_out_battle/GvgScheduleList.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::GvgOutBattle {

namespace {

constexpr TextKey waitForMatching{20119}, isInFinals{52360}, nobody{51693}, enemyPower{51502}, ownPower{51503};

std::string Power(TextKey caption, int power) {
  // A power below 1 counts as unknown: 0 gives "-" after the caption.
  return caption() + " " + (power < 1 ? "-" : ToStringExtand::ToStringWithComma(power));
}

}  // namespace

void GvgScheduleList::SetData(const GvgScheduleRecord& record, const GvgUltimateArtInfo* gods, DateTime nextTime,
                              int number) {
  gvgScheduleRecord = record;
  // Copied, since the pointer is the caller's and SetUI reads the gods later.
  gvgUltimateArtInfo = gods ? std::optional(*gods) : std::nullopt;
  nextBattleTime = nextTime;
  matchCount = number;
}

void GvgScheduleList::SetUI() {
  const auto& record = gvgScheduleRecord;
  // The unconverted start is compared, as nextBattleTime is in the same zone; the converted one is
  // for display. The three icons below exclude each other, and an ended battle gets endIcon even
  // if the times match.
  const bool isNext = record.battleStartTime == nextBattleTime;
  matchCountText->SetText(std::to_string(matchCount));
  endIcon->SetActive(record.isEndBattle);
  nextIcon->SetActive(!record.isEndBattle && isNext);
  normalIcon->SetActive(!record.isEndBattle && !isNext);
  gvgScheduleTimeValueText->SetText(GvgTimeSlot(record.convertedBattleStartTime(), record.convertedBattleEndTime()));

  const bool isWaiting = record.IsShowWaitingText();
  gvgScheduleMatchingText->GetObject().SetActive(isWaiting);
  gvgScheduleParts->GetObject().SetActive(!isWaiting);
  // While waiting, the parts are hidden and not refreshed.
  if (isWaiting)
    gvgScheduleMatchingText->SetText(record.isVozFinalTournamentParticipation ? isInFinals() : waitForMatching());
  else
    gvgScheduleParts->Show(record, gvgUltimateArtInfo ? &*gvgUltimateArtInfo : nullptr);
}

void GvgScheduleList::GvgScheduleParts::Show(const GvgScheduleRecord& record, const GvgUltimateArtInfo* gods) {
  // An id above 0 means there is an opponent. A battle that ended without one has an outcome but
  // no details to open.
  const bool hasOpponent = record.guildDataIdB > 0, hasResult = record.isEndBattle && hasOpponent;
  position->Show(record.partySequence);
  // The opponent is kept secret only if there is one; otherwise the text for nobody shows.
  if (record.enemyInfo && hasOpponent)
    opponent->ShowSecret(record.guildDataCountryCodeB);
  else
    opponent->Show(record.guildDataIdB, hasOpponent ? std::string(record.guildDataNameB) : nobody(),
                   record.guildDataCountryCodeB);
  enemyTotalPowerText->SetText(Power(enemyPower, record.totalGuildPowerB));
  selfTotalPowerText->SetText(Power(ownPower, record.totalGuildPowerA));

  if (record.isEndBattle)
    outcome->Show(record.totalGuildPointA, record.totalGuildPointB);
  else
    outcome->Hide();
  gvgResultDetailButton->SetInteractable(hasResult);
  // Without a result the button gets zeros, so no ids of an earlier battle stay in it.
  gvgResultDetailButton->SetData(hasResult, hasResult ? record.gvgDataId : 0, hasResult ? record.battleNum : 0);
  gvgUltimateArtButton->SetInteractable(gods != nullptr);
  if (gods) gvgUltimateArtButton->SetGvgUltimateArtInfo(*gods);
}

}  // namespace Varek::View::GvgOutBattle
