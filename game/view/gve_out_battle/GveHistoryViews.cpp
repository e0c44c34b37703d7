/*
 * Fills the rows and popups that tell of past raid summons and battles. Rows write their entry
 * into texts, and a battle row also gives it to its detail button. The larger popup adds score
 * lines and tabs to the smaller one, then lets the smaller one's SetData fill the parts they
 * share.
 */
#include "game/view/gve_out_battle/GveHistoryViews.h"

#include "engine/data/Format.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GveOutBattle {

PREFAB("Popup/GveBattleHistory/GveBattleHistoryPopup", GveBattleHistoryPopup);
PREFAB("Popup/GveRanking/GveRankingDetailPopup", GveRankingDetailPopup);

namespace {
// Takes a time in Japan's zone and converts it before writing month, day, hour and minute; the
// year is left out.
std::string TimeText(DateTime inJapan) {
  return LocalizeUtils::WriteDay(ServerTime::GetConvertTimeFromJst(inJapan), "MM/dd HH:mm");
}

std::string NameOfStage(int questStageMstId) {
  // An id without a stage gives the name of a blank model, so callers need not check.
  return QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId).OrBlank().name;
}
}  // namespace

void GveSummonHistoryList::SetUi(const GveSummonHistory& history) {
  // Reads "{0} used {3} of {2} to summon {1}". The numbers tie each value to its place, so the
  // arguments must keep this order even where a translation moves the words.
  content->SetText(Format(LocalizationManager::LocalizeScript("「{0}」が「{1}」の召喚に「{2}」を{3}個を使用しました。"),
                          WithoutEffect(history.userName), history.stageName,
                          ItemMstModelRepository::GetByItemMstId(history.useItemMstId).OrBlank().name,
                          ToStringExtand::ToStringWithComma(history.useItemNum)));
  usedTime->SetText(TimeText(history.createdTime));
}

void GveBattleHistoryList::SetUi(const GveBattleHistory& history) {
  winOpj->GetObject().SetActive(history.isWin());
  loseOpj->GetObject().SetActive(!history.isWin());
  stageName->SetText(NameOfStage(history.questStageMstId));
  battleTime->SetText(TimeText(history.createdTime));
  clearTime->SetText(history.clearTime());
  battleScore->SetText(history.pointStr());
  detailButton->SetData(history);
}

bool GveRankingDetailPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // A history counts as a battle only if its guildDataId is above 0. Otherwise a default one
  // stands in, time and score stay empty, and the popup still opens, because this returns true in
  // either case.
  const bool hasBattle = given && given->history.guildDataId > 0;
  const GveBattleHistory history = hasBattle ? given->history : GveBattleHistory();
  stageName->SetText(NameOfStage(history.questStageMstId));
  clearTime->SetText(hasBattle ? history.clearTime() : "");
  battleScore->SetText(hasBattle ? history.pointStr() : "");
  parent->Show(history.memberList);
  return true;
}

void GveBattleHistoryPopup::OnCreate() {
  tabs->onTap.Add([this](int tab) { OnMemberToggleValueChanged(tab == 0); });
  // Starts on the members' tab, so the two areas agree with the tabs before the first tap.
  OnMemberToggleValueChanged(true);
}

void GveBattleHistoryPopup::OnMemberToggleValueChanged(bool isOn) {
  tabs->ShowOnly(isOn ? 0 : 1);
  // The two areas share the place below the tabs, so exactly one of them is on.
  parent->GetObject().SetActive(isOn);
  scoreScroll->GetObject().SetActive(!isOn);
}

bool GveBattleHistoryPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Checked here although the base class accepts missing data, because the score lines are read
  // from it.
  if (!given) return false;
  Ref<GveBattleHistoryScoreResultList> last;
  for (const auto& line : given->history.gveScoreResultList()) {
    last = AddCopy(gveBattleHistoryScoreResultListPrefab, scoreScroll->Content().Get());
    last->SetUi(line);
  }
  // Only the last line is switched this way, so it has to wait until the loop is done.
  last->SwtichOffLineImage();
  return GveRankingDetailPopup::SetData(data);
}

}  // namespace Varek::View::GveOutBattle
