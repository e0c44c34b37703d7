/*
 * Fills the screen of summoning places and the popup of a fight's participants from server
 * records. GveSummonTopView::SetUi hands each stage record to one GveSummonList together with its
 * number, and that decides by the stage status whether to show the summon button or the parts of a
 * running summon. The popup gets its data apart from this, through SetData, and filters, counts
 * and lists the users itself.
 */
#include "game/view/gve_out_battle/summon/GveSummonTopView.h"

#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GveOutBattle {

PREFAB("Prefab/Varek/CommonPopup/GveSummonJoinMemberPopup", GveSummonJoinMemberPopup);

using Net::Http::GveOutBattle::SummonStatus;

static std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

void GveSummonList::SummonedParts::SetUi(const StageInfo& stageInfo) {
  joinSummonBattleButton->SetData(stageInfo);
  summonJoinMemberButton->SetJoinMemberList(stageInfo);
  // Both buttons have their data by now. Without a stage id there is nothing to look up, so the
  // texts stay as they were.
  if (stageInfo.questStageMstId < 1) return;
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(stageInfo.questStageMstId);
  ShowBossOf(stage, *questBossDetailPopupButton);
  stageName->SetText(stage->name);
  level->SetText(Words("難易度：") + stageInfo.difficultyLevel);
  elapsedTime->SetText(stageInfo.elapsedTime());
  // With 5 of 5 the text says full; with 4 of 5 it reads 4/5.
  const bool isFull = stageInfo.currentUserNum >= stageInfo.maxUserNum;
  joinUserNum->SetText(isFull ? Words("<color=#B42F00>参加人数：満員</color>")
                              : Words("参加人数：") + std::to_string(stageInfo.currentUserNum) + "/" +
                                    std::to_string(stageInfo.maxUserNum));
  summonerName->SetText(Words("召喚者：") + WithoutEffect(stageInfo.openUserName));
  supporterNum->SetText(Words("応援人数：") + std::to_string(stageInfo.activeMemberNum));
}

void GveSummonList::SetSummonList(const StageInfo& stageInfo, int openNo) {
  const auto status = static_cast<SummonStatus>(stageInfo.stageStatus);
  // Every status but these two counts as summoned. The blocked one keeps the summon button on and
  // shows blockObj besides.
  const bool isFree = status == SummonStatus::none || status == SummonStatus::canNotSummon;
  summonButton->SetData(openNo);
  summonButton->GetObject().SetActive(isFree);
  blockObj->SetActive(status == SummonStatus::canNotSummon);
  summonedParts->GetObject().SetActive(!isFree);
  if (!isFree) summonedParts->SetUi(stageInfo);
}

void GveSummonTopView::SetUi(const GetSummonTopRes& summonTop) {
  SetStatus(summonTop);
  const auto& places = summonTop.stageInfoList;
  // The shorter list sets the end, so extra records or widgets are skipped; index 0 becomes openNo
  // 1.
  for (size_t i = 0; i < std::min(places.size(), summonList.size()); i++)
    summonList[i]->SetSummonList(places[i], static_cast<int>(i) + 1);
}

bool GveSummonJoinMemberPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  const auto& [users, places] = std::pair(SummonJoinMembers::PlayersIn(given->stageInfo.userList),  //
                                          given->stageInfo.maxUserNum);
  const int count = static_cast<int>(users.size());
  const bool isFull = count >= places;
  // A full fight shows the limit twice, so 6 players of 5 still read 5/5.
  joinMemberNum->SetText(isFull ? Format(Words("参加人数：<color=#B42F00>{0}</color>/{1}"), places, places)
                                : Format(Words("参加人数：{0}/{1}"), count, places));
  warningObj->SetActive(isFull);
  // With 0 places and 0 players full wins, and only the warning shows.
  noMemberObj->SetActive(!isFull && count < 1);
  parent->Show(users);
  return true;
}

}  // namespace Varek::View::GveOutBattle
