/*
 * Shows the battles of a tournament bracket round by round, one page behind each toggle. SetData
 * fills all pages in advance through SetScroll, which keeps the battles of one round and makes a
 * list for each group, or a single list once the rounds with groups are over. A list's SetResult
 * then fills its fixed rows and hides those it doesn't need. Rounds count from 1, while toggles
 * and pages are indexed from 0.
 */
#include "game/view/gvg_tournament/GvgTournamentBattleInfoPopup.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgTournament {

PREFAB("Prefab/Varek/CommonPopup/GvgTournamentBattleInfoPopup", GvgTournamentBattleInfoPopup);

// --- A guild

void GvgTournamentBattleResultParts::SetUi(bool isWin, int64_t battlePoint) {
  victoryObj->SetActive(isWin);
  loseObj->SetActive(!isWin);
  battlePointText->SetText(ToStringExtand::ToStringWithComma(battlePoint));
}

void GvgTournamentBattleResultParts::SetGuildButton(int guildId, const std::string& guildName) {
  guildButton->SetData(guildId);
  guildButton->SetGuildName(WithoutEffect(guildName));
  guildButton->SetGuildNameObjActive(true);
}

// --- A group

void GvgTournamentBattleInfoList::SetResult(const std::vector<BattleResultData>& resultDataList,
                                            const FlagDictionary& flagDict) {
  for (size_t i = 0; i < battleResultPartsList.size(); i++) {
    // A battle needs two guilds to be shown, since the code below reads battle[0] and battle[1].
    // Battles beyond the last row are left out.
    const bool isShown = i < resultDataList.size() && resultDataList[i].matchingDataList.size() > 1;
    battleResultPartsList[i]->GetObject().SetActive(isShown);
    if (!isShown) continue;
    const auto& battle = resultDataList[i].matchingDataList;
    for (size_t j = 0; j < battleResultPartsList[i]->guilds.size(); j++) {
      const auto& parts = battleResultPartsList[i]->guilds[j];
      // 1 - j is the opponent: 1 for 0 and 0 for 1. A win takes strictly more points, so 500
      // against 500 marks neither as the winner.
      parts->SetUi(battle[j].totalGuildPoint > battle[1 - j].totalGuildPoint, battle[j].totalGuildPoint);
      parts->SetGuildButton(battle[j].guildDataId, battle[j].guildName);
      const auto flag = flagDict.find(battle[j].guildCountryCode);
      // A missing flag is logged and passed on as nullptr; the loop goes on with the other guilds.
      if (flag == flagDict.end()) Log::Error("国旗がありません {}", battle[j].guildCountryCode);
      parts->SetGuildFlag(flag == flagDict.end() ? nullptr : flag->second);
    }
  }
}

// --- The popup

bool GvgTournamentBattleInfoPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  headingText->SetText(initial->gvgTournamentTableType == GvgTournamentTableType::Self
                           ? GvgTournamentDefine::BattleInfoSelfHeadingText()
                           : GvgTournamentDefine::Ultimate32NameText());
  const auto group = GetObject().NeedComponent<ToggleGroup>();
  for (int classNo = 1; classNo <= std::ssize(toggles); classNo++) {
    SetScroll(classNo, *initial);
    const auto& toggle = toggles[classNo - 1];
    toggle->SetGroup(group);
    // classNo is captured by value, as each toggle has to know its own round after the loop has
    // ended.
    toggle->onValueChanged.Add([this, classNo](bool) { OnToggleChanged(classNo); });
    // Brings the page in line with the present state of its toggle, without waiting for a change.
    OnToggleChanged(classNo);
  }
  toggles[0]->SetOn(true);
  return true;
}

// In a bracket that isn't full, all guilds may go on without a battle.
void GvgTournamentBattleInfoPopup::SetScroll(int classNo, const InitData& initial) {
  constexpr TextKey noBattles{930619};
  auto resultDataList = initial.resultDataList;
  std::erase_if(resultDataList, [=](const BattleResultData& battle) { return battle.classNo != classNo; });
  const auto& page = *classInfoParts[classNo - 1];
  const std::string round = GvgTournamentDefine::RoundName(classNo);
  // With decidedRounds at 2, an empty page of round 1 or 2 says that there were no battles, while
  // rounds 3 to 5 say that their end is awaited.
  page.noDataText->SetText(classNo <= initial.decidedRounds ? noBattles()
                                                            : GvgTournamentDefine::WaitingForEndText(round));
  page.noDataText->GetObject().SetActive(resultDataList.empty());
  page.scroll->GetObject().SetActive(!resultDataList.empty());
  if (resultDataList.empty()) return;
  const bool isInGroups = classNo <= GvgTournamentDefine::lastGroupRound;
  const bool hasGroups = std::ranges::any_of(resultDataList, [](const auto& battle) { return battle.groupId > 0; });
  for (int groupId = 1; groupId <= (isInGroups ? GvgTournamentDefine::groupCount : 1); groupId++) {
    // Copied anew for each group, because erase_if would otherwise remove the battles of the
    // groups to come.
    auto battles = resultDataList;
    if (isInGroups && hasGroups)
      std::erase_if(battles, [=](const BattleResultData& battle) { return battle.groupId != groupId; });
    const auto list = AddCopy(gvgTouranmentBattleInfoListPrefab, page.scroll->Content().Get());
    list->SetTitle(isInGroups ? GvgTournamentDefine::GroupName(groupId) : round);
    list->SetResult(battles, initial.guildFlagDict);
  }
}

void GvgTournamentBattleInfoPopup::OnToggleChanged(int classNo) {
  // Reads the toggle itself and not the value of the event, so that SetData can call this
  // directly.
  classInfoParts[classNo - 1]->GetObject().SetActive(toggles[classNo - 1]->IsOn());
}

}  // namespace Varek::View::GvgTournament
