#pragma once
#include "engine/core/scene/Wired.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "game/model/quest_out_battle/reward/QuestResultModel.h"
#include "game/model/quest_out_battle/stage/QuestJoinStageModel.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::ControllerExtension::QuestOutBattle {

// The calls of the quest screens, with the models that they need. Each ends: after a failure it gives none or false,
// and the player has been told. Quest screens have it as `api`.
//
//   const auto result = co_await api->GetResult(questDataId, isFirstAnswer);
//   if (!result) co_return;
class QuestOutBattleControllerApiExtension : public Component {
 public:
  using PopupView = View::Common::PopupView;

  static void ShowError(const std::vector<BriscResError>& errors);  // and stays
  static void OnError(const std::vector<BriscResError>& errors);    // and leads to the quest menu

  // --- After a failure of these the player stays.
  static RoutineOf<Loaded<Ptr<QuestJoinStageModel>>> GetUnitQuestList(QuestJoinStatus joinStatus,
                                                                      ApiErrors onError = ShowError);
  static RoutineOf<bool> GetUnitInfo(ApiErrors onError = ShowError);  // first sends what the player has changed
  static RoutineOf<bool> SetUnitInfo(ApiErrors onError = ShowError);  // sends what is stored
  static RoutineOf<std::optional<std::string>> CheckLockQuestInfo(int questAreaMstId, int useItemMstId);
  static RoutineOf<std::optional<QuestEventLockQuestInfoModel>> UnlockQuest(int questAreaMstId, int useItemMstId);
  static RoutineOf<std::optional<QuestAttentionDataModel>> GetAttention();
  // These give the model back, with the relation that it has now.
  static RoutineOf<Ptr<QuestFriendModel>> RegistFriendRelationVarek(Ptr<QuestFriendModel> questFriendModel);
  static RoutineOf<Ptr<QuestFriendModel>> AcceptFriendRelationVarek(Ptr<QuestFriendModel> questFriendModel);
  static RoutineOf<Ptr<QuestFriendModel>> SetDeleteRelationVarek(Ptr<QuestFriendModel> questFriendModel);
  // These close the popup first.
  static RoutineOf<bool> UserBoostItem(int itemMstId, Ref<PopupView> confirmPopupView);
  static RoutineOf<bool> UseMultiBoostItem(std::vector<int> itemMstIdList, Ref<PopupView> confirmPopupView);
  static RoutineOf<bool> GetBoostItem();  // a failure isn't told

  // --- A failure of these leads to the quest menu.
  static RoutineOf<Loaded<QuestFriendDataModel>> GetFriendList();
  static RoutineOf<bool> UpdateQuestJoinFriend();  // who is no friend any more leaves the party's settings
  static RoutineOf<std::optional<QuestEventTopModel>> GetEventAreaList();
  static RoutineOf<Ptr<QuestResultModel>> GetResult(int questDataId, bool isFirstAnswer, bool isGve = false);
  static RoutineOf<Ptr<QuestResultModel>> GetTutorialResult(int questStageMstId, int characterMstId);
  static RoutineOf<Ptr<QuestResultModel>> QuestSkip(int questStageMstId, int skipTicketItemMstId, int amount,
                                                    int deckDataId);
  static RoutineOf<bool> SetStaminaRecover();  // afterwards balance and player's row are fresh
  static RoutineOf<std::optional<CheckQuestEventRes>> CheckQuestEvent(int questStageMstId);
  static RoutineOf<std::optional<CheckQuestUnitRes>> CheckQuestUnit(int battleNum, int questDataId,
                                                                    ApiErrors onErrorCallback = OnError);

  static Routine GetCoinData();  // asks for the balance once, and ends whether or not it comes
};

}  // namespace Varek::ControllerExtension::QuestOutBattle

namespace Varek {
using ControllerExtension::QuestOutBattle::QuestOutBattleControllerApiExtension;
}  // namespace Varek
