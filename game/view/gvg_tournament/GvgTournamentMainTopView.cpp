/*
 * Shows how the tournament stands, from the record that SetData stored. SetUi switches every panel
 * off, turns on those that fit the state and then derives the heading from what is active, so
 * SetData has to come first and the heading last. Flags come separately through their setters and
 * don't depend on SetUi.
 */
#include "game/view/gvg_tournament/GvgTournamentMainTopView.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/data/gvg_tournament/GvgTournamentCurrentClassValue.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgTournament {

void GvgTournamentClassStartTimeParts::SetStartTimeText(const std::string& battle, const std::string& day,
                                                        const std::string& time) {
  battleName->SetText(battle);
  startDay->SetText(day);
  startTime->SetText(time);
}

// --- The guilds

void GvgTournamentMainTopView::GvgTournamentGuildSide::Show(const GuildData& guild) {
  // A missing name becomes a dash, so the text is never blank for want of one. The button needs a
  // guild id above 0.
  const auto orNone = [](const std::string& name) { return name.empty() ? "-" : WithoutEffect(name); };
  guildName->SetText(orNone(guild.guildName));
  masterName->SetText(orNone(guild.guildMasterName));
  guildButton->GetObject().SetActive(guild.guildDataId > 0);
}

void GvgTournamentMainTopView::GvgTournamentGuildSide::ShowFlag(const SpritePtr& flag) {
  guildFlag->SetSprite(flag);
  guildFlag->GetObject().SetActive(flag != nullptr);
}

void GvgTournamentMainTopView::SetSelfFlagSprite(const SpritePtr& flag) {
  // The flag goes to the match and the result alike, whichever of them is on show.
  vsParts->self->ShowFlag(flag);
  resultParts->resultOwnGuildFlag->SetSprite(flag);
  resultParts->resultOwnGuildFlag->GetObject().SetActive(flag != nullptr);
}

void GvgTournamentMainTopView::SetEnemyFlagSprite(const SpritePtr& flag) { vsParts->enemy->ShowFlag(flag); }

void GvgTournamentMainTopView::ShowDivision(const std::vector<Ref<SceneObject>>& images, int divisionId) {
  // Division ids count from 1 and images from 0: id 2 shows images[1] alone, and id 0 shows none.
  for (int i = 0; i < std::ssize(images); i++) images[i]->SetActive(i == divisionId - 1);
}

// --- The page

std::string GvgTournamentMainTopView::GetGvgTimeText(int gvgTimeType) {
  const auto labels = GuildModel::GvgConfigModel().GvgTimeTableStringList();
  // The index counts from 1. With three labels, 3 gives labels[2], while 0 and 4 give an empty
  // text instead of reading outside the list.
  const int index = GvgTournamentDefine::LabelIndexOf(gvgTimeType);
  return index < 1 || index > std::ssize(labels) ? "" : labels[index - 1];
}

std::string GvgTournamentMainTopView::DivisionLine() const {
  // Ultimate32 has no line of block and hour. Callers take the empty text as a sign to leave that
  // part out.
  const bool isUltimate32 = topRes.divisionId == static_cast<int>(GvgTournamentDivisionType::Ultimate32);
  return isUltimate32 ? "" : Format("{0} ({1})", topRes.blockName, GetGvgTimeText(topRes.gvgTimeType));
}

void GvgTournamentMainTopView::SetUi() {
  // All panels go off first because the bet button and the heading below read which ones are
  // active; one left over from an earlier call would mislead them.
  for (SceneObject* const part : {&vsParts->GetObject(), &resultParts->GetObject(), &betParts->GetObject(),
                                  waitParts.Get(), &timeTableParts->GetObject()})
    part->SetActive(false);
  battleFinishParts->SetActive(topRes.isFinish());
  // The order decides where states overlap: a guild without a group is handled before all else,
  // and during preparation even a guild that has lost sees the waiting panel.
  if (topRes.groupId < 1)
    ShowWithoutGroup();
  else if (topRes.isInPreparation())
    waitParts->SetActive(true);
  else if (topRes.isLose || topRes.isFinish())
    ShowResult(topRes.ownGuildData, topRes.divisionId);
  else
    ShowMatch();
  // The bet panel has a bet button of its own, so this one shows only without that panel.
  betButton->GetObject().SetActive(!betParts->GetObject().IsActiveSelf());
  ShowHeading();

  // The bell compares the last round seen in the own bracket with the last one decided: 2 against
  // 3 shows it, 3 against 3 doesn't.
  const int seen = GvgTournamentCurrentClassValue::GetCurrentClassNo(
      GvgTournamentCurrentClassValue::GenerateKey(topRes.eventId, OwnTable()));
  tournamentBellIcon->SetActive(seen < topRes.currentMaxClassNo);
}

GvgTournamentTableType GvgTournamentMainTopView::OwnTable() const {
  const bool isUltimate32 = topRes.divisionId == static_cast<int>(GvgTournamentDivisionType::Ultimate32);
  return topRes.groupId < 1 || isUltimate32 ? GvgTournamentTableType::Ultimate32 : GvgTournamentTableType::Self;
}

void GvgTournamentMainTopView::ShowWithoutGroup() {
  if (!topRes.isFinish()) return betParts->GetObject().SetActive(true);
  // Until the end there are only the polls; after it the winner stands in for an own guild. The
  // title is hidden after the call, since ShowResult may have switched it on.
  ShowResult(topRes.winnerGuildData, static_cast<int>(GvgTournamentDivisionType::Ultimate32));
  resultParts->resultTitle->GetObject().SetActive(false);
}

void GvgTournamentMainTopView::ShowMatch() {
  ShowStartTimes();
  vsParts->GetObject().SetActive(true);
  ShowDivision(vsParts->divisionImages, topRes.divisionId);
  // Before lastGroupRound the group stands in front of the round's name; from then on the round's
  // name is enough.
  const bool isInGroup = topRes.classNo < GvgTournamentDefine::lastGroupRound;
  const std::string round = isInGroup ? topRes.groupStr() + "  " + topRes.classNoStr() : topRes.classNoStr();
  const std::string division = DivisionLine();
  vsParts->vsTitle->SetText(division.empty() ? round : division + "  " + round);
  vsParts->self->Show(topRes.ownGuildData);
  vsParts->enemy->Show(topRes.enemyGuildData);
}

// The first two rounds are shown together, and so are the third and the semi-finals, as far as they are still to come.
void GvgTournamentMainTopView::ShowStartTimes() {
  timeTableParts->GetObject().SetActive(true);
  const auto& rounds = timeTableParts->coloStartTimeList;
  const int decided = topRes.currentMaxClassNo;
  for (int i = 0; i < std::ssize(rounds); i++) {
    // Integer division makes the pairs 0 and 1, 2 and 3, and 4 alone. With 0 rounds decided the
    // rows 0 and 1 show, with 1 only row 1, with 2 the rows 2 and 3, and with 5 none. The last
    // test keeps a short schedule from being read past its end.
    const bool isOfNextDays = i / 2 == decided / 2 && i >= decided && i < std::ssize(topRes.battleSchedules);
    rounds[i]->GetObject().SetActive(isOfNextDays);
    if (!isOfNextDays) continue;
    const auto& round = topRes.battleSchedules[i];
    // Converted before formatting, so that the day and the hour both come from the same converted
    // time.
    const DateTime start = ServerTime::GetConvertTimeFromJst(round.startTime);
    rounds[i]->SetStartTimeText(round.classNoStr(),
                                start.ToString(DateUtil::GetDateFormat(LocalizationManager::Language())),
                                start.ToString("HH:mm"));
  }
}

void GvgTournamentMainTopView::ShowResult(const GuildData& guild, int divisionId) {
  // The guild and the division's image come from the caller, but this line and the class texts
  // come from the stored record.
  const std::string division = DivisionLine();
  resultParts->GetObject().SetActive(true);
  ShowDivision(resultParts->divisionImages, divisionId);
  resultParts->resultTitle->GetObject().SetActive(!division.empty());
  resultParts->resultTitle->SetText(division);
  resultParts->resultClass->SetText(topRes.resultClassName);
  resultParts->resultFinishText->SetText(topRes.resultClassFinishText);
  resultParts->resultOwnGuildName->SetText(WithoutEffect(guild.guildName));
}

void GvgTournamentMainTopView::ShowHeading() {
  constexpr TextKey opponent{52108}, finalResult{52109}, guildResults{20457}, polls{22764}, comingSoon{20113};
  const auto isShown = [](const auto& part) { return part->GetObject().IsActiveSelf(); };
  // The first match wins. Without any of the three panels a result is on show, and the missing
  // group tells the cup's final result from the guild's own.
  const TextKey heading = isShown(vsParts)            ? opponent
                          : isShown(betParts)         ? polls
                          : waitParts->IsActiveSelf() ? comingSoon
                          : topRes.groupId < 1        ? finalResult
                                                      : guildResults;
  guildInfoTitle->SetText(heading());
}

}  // namespace Varek::View::GvgTournament
