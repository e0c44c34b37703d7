// What QuestOutBattleControllerExtension asks between the player and a quest, and its jumps from missions.
#include "common/core/ObjectExtension.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/mission/MissionTypes.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/model/common/Mapped.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/clean/CleanApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/my_page/popup/QuestConfirmPopupParts.h"
#include "game/view/quest_out_battle/StaminaRecoveryPopups.h"

namespace Varek::ControllerExtension::QuestOutBattle {

using Define = QuestOutBattleDefine;

namespace {

// Conditions of the missions that ask for quests.
constexpr int joinsOthers = 6, namesItsScene = 37;

// Takes three values in this order: the coloured stage name, the area's name and the coloured
// number of plays left.
constexpr TextKey limitedPlayText{924301};
constexpr const char* emphasis = "#a54410ff";

void Tell(std::string description) {
  BaseController::Instance()->OnShowPopup(BaseController::CommonOKPopupName,
                                          GeneralPopupView::InitData{.description = std::move(description)});
}

// Called for missions of the questEnd trigger. The condition type decides: 37 opens the scene that
// the mission names, 6 leads to the units that others have opened, and the rest go to the quest
// menu.
void JumpToQuests(const Data::Mst::MissionMstRecord& mission, const MiniTutorialModel& released) {
  if (mission.conditionsType == namesItsScene)
    return BaseController::Instance()->OnTransitionSceneStart(Model::Mission::TransitionOf(mission.transition));
  if (mission.conditionsType != joinsOthers) return QuestOutBattleControllerExtension::TransitionToQuestMenuScene();
  // Both are needed. A player who has the feature but hasn't finished its tutorial gets the
  // message below instead of the screen.
  if (released.HasQuestUnitReleased() && released.isQuestUnitReleaseTutorialFinished())
    return QuestOutBattleControllerExtension::TransitionToQuestUnitTopScene();
  Tell(released.QuestUnitDisableMessage());
}

}  // namespace

// Having exactly enough passes: 10 stamina for a cost of 10 gives the empty string, 9 gives the
// error text. Callers test for empty, not for a flag.
std::string QuestOutBattleControllerExtension::ValidateStamina(const UserModel& userModel, int useStamina) {
  return userModel.Stamina() >= useStamina ? "" : Define::validateErrorNotEnoughStamina();
}

void QuestOutBattleControllerExtension::ShowApConfirmPopupWhenNotEnoughStamina() {
  // The popup is built from the server's answer, so it can't open before that. Masks that are
  // still up are taken down first, and a failure goes to OnError, which leads to the quest menu.
  const auto offer = [](const CleanCheckRes& res) {
    IEventMask::Instance()->HideAll();
    BaseController::Instance()->OnShowPopup(Define::popupNameApConfirmPopup, ApConfirmPopupView::InitData{res});
  };
  CleanApi::CleanCheck(Guarded(this, offer), OnError);
}

void QuestOutBattleControllerExtension::ShowPopupWhenNotEnoughStamina(bool isEnoughCoin, int possessionCoinNum,
                                                                      int useCoinNum) {
  BaseController::Instance()->OnShowPopup(
      Define::popupNameAsUseCurrentCoinConfirmPopup,
      UseCurrentCoinConfirmPopupParts::InitData{isEnoughCoin, possessionCoinNum, useCoinNum});
}

void QuestOutBattleControllerExtension::ShowUseCleanTicketPopup(const ItemMstModel& itemMstModel, int currentNum) {
  BaseController::Instance()->OnShowPopup(Define::popupNameUseCleanTicketConfirmPopup,
                                          UseCleanTicketConfirmPopup::InitData{itemMstModel, currentNum});
}

// Also reached from missions, whose screen need not be a quest screen. A failure therefore goes to
// ShowError and not to OnError, whose popup would lead to the quest menu.
void QuestOutBattleControllerExtension::OnCleaningButtonClicked() {
  CleanApi::CleanCheck(Guarded(this, [](const CleanCheckRes& res) { ConfirmCleaning(res, LoadMode::Additive); }),
                       QuestOutBattleControllerApiExtension::ShowError);
}

void QuestOutBattleControllerExtension::ConfirmCleaning(const CleanCheckRes& res, LoadMode mode) {
  // Spending a ticket is asked about even when the player has switched the question off; the
  // stored setting counts only for cleaning without one.
  const bool spendsTicket = Data::Clean::CleaningType(res.cleaningType) == Data::Clean::CleaningType::ticket;
  if (!spendsTicket && !StoredValueBase::GetValue<CleaningConfirmConfigValue>().isConfirm)
    return BaseController::Instance()->OnTransitionSceneStart(SceneType::CleanController, mode);
  BaseController::Instance()->OnShowPopup(QuestConfirmPopupParts::PopupName, QuestConfirmPopupParts::InitData{res});
}

// Looks at the trigger type first, as some missions need a prepared move or a check that a feature
// is released. The scene that the mission names is used only when no case has returned.
void QuestOutBattleControllerExtension::OnMissionTransitionButtonClicked(
    const Data::Mst::MissionMstRecord& missionMst) {
  using enum Model::Mission::MissionTriggerType;
  const std::string transition = Model::Mission::TransitionOf(missionMst.transition);
  // Comes before the switch, so a mission without a target does nothing, even if its trigger type
  // would never read the name.
  if (transition.empty()) return;
  const auto screen = BaseController::Instance();
  const auto released = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  switch (static_cast<Model::Mission::MissionTriggerType>(missionMst.triggerType)) {
    // The tutorial progress was read once above and is passed on, so this jump and the guild
    // checks below judge by the same state.
    case questEnd: return JumpToQuests(missionMst, released);
    case joinGuild: return screen->OnHeaderGuildButtonClicked();
    case gvgParticipating:
      // The guild battle can't be entered before guilds are released; until then the player reads
      // why.
      if (released.HasGuildReleased()) return screen->OnHeaderGvgButtonClicked();
      return Tell(
          LocalizationManager::Localize(52020, "『ギルド』機能が解放されていないため\n挑戦することができません"));
    case friendRegist:
      return screen->OnTransitionSceneStart(
          "FriendList", Controller::RelationShip::FriendListInitialData{
                            .buttonType = Model::RelationShip::RelationShipListButtonType::RecommendListButton});
    case createGroupChat:
    case sendTextMessage: return screen->OnClickFooterButton(BaseController::FooterButtonType::Chat);
    case getJob: return TransitionToQuestAreaMenuScene();
    case cleaningCount: return OnCleaningButtonClicked();
    default: break;
  }
  // The board is the one named scene that is checked here. It depends on the same release flag as
  // the guild.
  if (transition == "CharacterBoard" && !released.HasGuildReleased())
    return Tell(LocalizationManager::Localize(22763, "衝動篇 第二章 十節クリアで解放されます"));
  // Takes the prepared move, as getJob does, instead of opening the scene by its bare name.
  if (transition == NameOf(SceneType::QuestAreaMenu)) return TransitionToQuestAreaMenuScene();
  screen->OnTransitionSceneStart(transition);
}

// The erasing works on a local copy of the list, so the repository keeps its items of other types.
std::vector<ItemMstModel> QuestOutBattleControllerExtension::GetSkipTicketItemMstData() {
  auto items = ItemMstModelRepository::GetItemMstModelList();
  std::erase_if(items, [](const ItemMstModel& item) { return !item.IsType(Model::Item::ItemType::SkipTicket); });
  return items;
}

// Keeps the order and length of the input, on which the skip ticket popup relies when it pairs
// data with masters. Entries may be none and have to be checked before use.
std::vector<ItemDataModel> QuestOutBattleControllerExtension::GetItemDataModel(
    const std::vector<ItemMstModel>& itemMstModels) {
  return Mapped(itemMstModels,
                [](const auto& item) { return ItemDataModelRepository::GetByItemMstId(item->itemMstId); });
}

RoutineOf<bool> QuestOutBattleControllerExtension::CheckLimitQuestPopup(QuestStageMstModel stageMstModel,
                                                                        VarekQuestAreaMstModel areaMstModel,
                                                                        int restCount) {
  // An area with a single stage leaves no choice to regret, so the start goes on without a
  // question.
  if (QuestStageMstModelRepository::GetByQuestAreaMstId(areaMstModel->questAreaMstId).size() == 1) co_return false;
  const std::string stage = Format("「{0} {1}」", areaMstModel->name, stageMstModel->name);
  // Has three states: no value while the popup is open, false after OK, true after cancel. Both
  // callbacks hold their own share, so it outlives this routine if that ends first.
  const auto isCanceled = MakePtr<std::optional<bool>>();
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonQuestionPopupName,
      GeneralPopupView::InitData{.description = limitedPlayText(WithColor(stage, emphasis), areaMstModel->name,
                                                                WithColor(std::to_string(restCount), emphasis)),
                                 .okAct = [isCanceled] { *isCanceled = false; },
                                 .cancelAct = [isCanceled] { *isCanceled = true; }});
  // Ends only when one of the two callbacks has run. From then on the optional has a value, so the
  // double dereference below reads a real answer.
  co_await Until([&] { return isCanceled->has_value(); });
  co_return **isCanceled;
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
