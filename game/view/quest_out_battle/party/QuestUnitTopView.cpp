/*
 * Fills the list of battles and the parts around it. InitializeView hands the scroller a callback
 * that writes one battle into one row, then sets the tabs, the bells, the text for an empty list
 * and the refine button. SetQuestUnitTopView handles what else hangs on the tab: the words about
 * medals and the place of the list. Neither calls the other, so a change of tab needs both to
 * bring the whole view up to date.
 */
#include "game/view/quest_out_battle/party/QuestUnitTopView.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/util/PlayerText.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/quest_out_battle/stage/StageTitle.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;
using TabType = QuestUnitTopModel::TabType;

void QuestUnitParts::SetQuestUnitView(const QuestJoinStageModel& battle) {
  const auto& data = battle.questJoinStageDataModel;
  const auto& map = battle.varekQuestMapMstModel;
  questJoinStageSelectButton->SetQuestDataId(data.questDataId);
  questBossDetailPopupButton->Set(battle.bossQuestEnemyMstModel);
  questStageNameValueText->SetText(StageTitle(battle.StageName(), battle.varekQuestAreaMstModel.OrBlank().name));
  friendUserNameValueText->SetText(WithoutEffect(data.name));
  questStageLevelValueText->SetText(std::to_string(data.questLevel));
  questStageApValueText->SetText(std::to_string(data.questUseStamina));
  SetQuestTag(map ? std::optional(map.MapType()) : std::nullopt, data.isJoin);
  SetNotJoinQuestBg(battle);
  SetJobRoleTypeNum(data);
}

// An event battle that cannot be joined gives 2 + 1 = 3, the last tag; a normal one that can be
// joined gives 0. With no map, or a map of another type, the number is -1, which matches no tag
// and hides all four.
void QuestUnitParts::SetQuestTag(std::optional<QuestMapType> mapType, bool isJoin) {
  const int shown = mapType == QuestMapType::Normal ? !isJoin : mapType == QuestMapType::Event ? 2 + !isJoin : -1;
  for (int i = 0; const auto& tag : unitQuestListTag) ShowPart(tag, i++ == shown);
}

// Sets the button, the cover and the text in both cases, so a row that is filled again keeps
// nothing of its earlier battle.
void QuestUnitParts::SetNotJoinQuestBg(const QuestJoinStageModel& battle) {
  const bool isJoin = battle.questJoinStageDataModel.isJoin;
  questJoinStageSelectButton->SetInteractable(isJoin);
  ShowPart(unitQuestBlackBackGround, !isJoin);
  friendListNotExpText->SetText(isJoin ? "" : battle.getNotJoinText());
}

void QuestUnitParts::SetJobRoleTypeNum(const QuestJoinStageDataModel& battle) {
  const auto& n = battle.jobRoleTypeNumRecord;
  // The order has to match that of the wired texts: instrument goes to text 0, spear to text 7.
  // at() throws if a count is added without a text for it.
  for (size_t i = 0;
       const int count : {n.instrument, n.grimoire, n.talisman, n.stick, n.sword, n.hammer, n.gun, n.spear})
    weaponIconCountValueText.at(i++)->SetText(std::to_string(count));
}

void QuestUnitTabMenuParts::OnSetQuestUnitTabMenuViewType(TabType chosen) {
  for (const auto& button : tabButtons) ShowPart(button->chosenImage, button->Tab() == chosen);
}

// The random tab gets no bell, whatever the model holds.
void QuestUnitTabMenuParts::SetBellIcon(const QuestUnitTopModel& model) {
  for (const auto& button : tabButtons)
    ShowPart(button->bellIcon, button->Tab() != TabType::Random && model.ExistsStageByTabType(button->Tab()));
}

void QuestUnitTopView::InitializeView(const QuestUnitTopModel& model) {
  const auto& battles = model.QuestJoinStageModelList();
  // The callback keeps its own copy of the list, so it can still fill rows after this method has
  // returned.
  scroller->Show<QuestUnitParts>(questUnitParts, static_cast<int>(battles.size()),
                                 [battles](QuestUnitParts& row, int index) { row.SetQuestUnitView(*battles[index]); });
  questUnitTabMenuParts->OnSetQuestUnitTabMenuViewType(model.Tab());
  questUnitTabMenuParts->SetBellIcon(model);
  unitQuestNothingText->SetText(model.NotListJoinText());
  ShowPart(unitQuestNothingText, !model.ExistsStage());
  ShowPart(combatRefineButton, model.Tab() == TabType::Random);
  SetCombatRefineButtonStatus();
}

void QuestUnitTopView::SetQuestUnitTopView(TabType tab) {
  const bool givesMedals = tab != TabType::Random;
  questUnitTabMenuParts->OnSetQuestUnitTabMenuViewType(tab);
  ShowPart(unitQuestFriendMedalDescriptionText, givesMedals);
  unitQuestFriendMedalDescriptionText->SetText(tab == TabType::Friend
                                                   ? QuestOutBattleDefine::friendMedalDescriptionAsFriendText()
                                                   : QuestOutBattleDefine::friendMedalDescriptionAsGuildMemberText());
  // Each pair holds a y position and a height, not a point. With the header's values the medal
  // words move the list down by 31.2 and take 62.4 off its height; its width stays.
  const auto [y, height] = givesMedals ? listPlaceUnderMedals.Get() : listPlace.Get();
  auto& list = scroller->GetObject().GetTransform();
  list.SetAnchoredPosition({0, y});
  list.SetSizeDelta({list.SizeDelta().x, height});
}

void QuestUnitTopView::SetCombatRefineButtonStatus() {
  ShowPart(combatRefineButton->onImage, CombatRefinementConfigValue::IsRefine());
}

}  // namespace Varek::View::QuestOutBattle
