#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/controller/common/BaseController.h"
#include "game/data/quest_battle/FailureType.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/event_handler/scenario/StoryInitialData.h"
#include "game/model/card/CardModel.h"
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/quest_out_battle/area/QuestAreaModel.h"
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"
#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"

namespace Varek::Data::Mst {
struct MissionMstRecord;
}
namespace Varek::Model::Item {
class BoostItemContainerModel;
}
namespace Varek::Net::Http::Clean {
struct CleanCheckRes;
}
namespace Varek::View::QuestOutBattle {
class QuestHeaderParts;
}

namespace Varek::ControllerExtension::QuestOutBattle {

// What all quest screens share: their data, the moves between them, the way into a battle and out of it, and the
// prompts on that way. Quest screens have it as `extension`; any other asks for it by Of.
//
//   const auto menu = co_await extension->InitializeStageDataModel(areaId);
//   if (!menu) co_return;  // the player has been told, and is on the way to the quest menu
//   QuestOutBattleControllerExtension::TransitionToQuestAreaMenuScene();
//
// Static operations act on the current screen, so they may also be called after a movie has replaced the caller.
class QuestOutBattleControllerExtension : public Component {
 public:
  using BackType = BaseController::BackType;
  using Errors = std::vector<Korvo::BriscResError>;
  using Jobs = std::vector<Ptr<CharacterModel>>;
  using QuestHeaderParts = View::QuestOutBattle::QuestHeaderParts;

  // The one on the screen's object, which gets one when it has none.
  static Ref<QuestOutBattleControllerExtension> Of(Component& screen);

  // --- Failures. The error's popup leads on, however it is closed.
  static void OnError(const Errors& errors);            // to the quest menu
  static void OnErrorJoinBattle(const Errors& errors);  // to the battles that can be joined
  static void OnEventsLocked();                         // to the menu; the player reads what opens them
  static void OnErrorEventMap(const Errors& errors);    // to the list of events
  static void OnMapMissing();                           // there, too: an event whose map can't be shown
  static void OnErrorAfterRaid(const Errors& errors);   // home

  // --- Data. Each fetch ends; after a failure it gives none, and OnError has run.
  static RoutineOf<Ptr<UserModel>> GetUserModel();
  static RoutineOf<Loaded<Ptr<QuestMapModel>>> GetMapModelList(QuestMapGroupType doReleaseEffectMapGroupType);
  static RoutineOf<Ptr<QuestAreaMapInfo>> GetAreaDataModelList(int questMapMstId);
  static RoutineOf<Ptr<QuestStageListInfo>> GetStageDataModelList(int questAreaMstId);
  // An area that the masters lack leads to the quest menu too, without a popup.
  static RoutineOf<Ptr<QuestStageMenuModel>> InitializeStageDataModel(int questAreaMstId);
  static RoutineOf<Ptr<QuestStageRewardModel>> GetStageRewardDetail(int questStageMstId);
  static RoutineOf<std::optional<GetStageDataContainer>> GetStageData(int questStageMstId);
  static RoutineOf<Loaded<int>> GetBonusDeckList(int questAreaMstId);
  static RoutineOf<Loaded<Ptr<DeckModel>>> GetDeckModelList();
  static RoutineOf<Loaded<Ptr<CharacterModel>>> GetCharacterModelList();
  static RoutineOf<Ptr<CardModel>> GetAvatarCardModel();
  // The small pictures of the map's characters of whom the player has a job, by their unique ids.
  static RoutineOf<std::map<int, SpritePtr>> GetCharacterSpriteDictionary(
      Jobs jobs, std::vector<VarekQuestAreaGroupMstModel> places);
  static RoutineOf<Loaded<QuestFriendDataModel>> GetJoinSettingFriendDataModelList();
  // A failure leaves the header as it was; so does a header that is none.
  static Routine UpdateHeaderUser(Ref<QuestHeaderParts> questHeaderParts, int overrideUserRank = 0);
  static RoutineOf<Ptr<Model::Item::BoostItemContainerModel>> UpdateHeaderBoostItem(
      Ref<QuestHeaderParts> questHeaderParts);
  static bool ExistsLocalUserQuestData();
  static QuestMapCategory GetMapCategory(int questAreaMstId);
  static bool IsSpaceStarwispsStage(int questStageMstId);

  // --- The level that the player has chosen for an event
  // The first area of the event's map at that level; any other area as it is.
  static int GetQuestAreaMstIdConsideringLocalData(int questAreaMstId);
  // Falls back to the normal level when hard isn't earned. Not 0: the screen has to open anew with that area.
  static int CheckCanPlayHardMode(const QuestStageMenuModel& model);
  // The same for a board, which asks the server first. None after a failure.
  static RoutineOf<std::optional<int>> AdjustPlayableAreaIdSequence(int questAreaMstId);
  static void SetLocalMapGroupType(QuestMapGroupType questMapGroupType);  // the arc that is reached; it only rises

  // --- Moves. Those whose target reads the stored selection write it first.
  static void TransitionToQuestMenuScene();
  static void TransitionToQuestLibraryMenuScene();
  static void TransitionToQuestLibraryMenuSceneWithReleseEffect(int questMapMstId);  // of the arc behind that map's
  static void TransitionToQuestMenuSceneFromLibrary() { TransitionToQuestAreaMenuScene(); }
  static void TransitionToQuestAreaMenuScene();
  static void TransitionToQuestAreaMenuSceneWithOpenNoticePopup();
  static void TransitionToQuestAreaMenuSceneWithStageFirstClearEffect();
  static void TransitionToQuestStageMenuSceneFromArea(int questAreaMstId);
  static void TransitionToQuestStageMenuSceneFromEvent(int questAreaMstId,
                                                       std::optional<EventTemporaryStoredData> eventData = {});
  static void TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId);
  static void TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId, int lastTime);
  static void TransitionToQuestStageMenuSceneFromResult(bool isEventQuest);
  static void TransitionToGveQuestStageMenuSceneFromResult(bool isEventQuest);
  // After an area's introduction. The background's canvas is off until the stage list switches it on, or is left.
  static void TransitionToQuestStageMenuScene(int questAreaMstId, bool questAreaIsEventArea);
  // To the screen that shows the stages of the area's kind of map.
  static void ExecuteTransitionToQuestStageMenuScene(int questAreaMstId, bool isEventQuest,
                                                     std::optional<EventTemporaryStoredData> eventData = {});
  static void TransitionToQuestEventScrollMapFromResult();
  static void TransitionToQuestEventMap2D();
  // What an event's map is opened with on the way back from the stand-by; none for any other screen.
  static BaseInitialData EventMapDataAfterStandBy(const std::string& sceneName, std::optional<float> positionX);
  static void TransitionToQuestEventMapScrollFromQuestUnitStandBy(const std::string& sceneName,
                                                                  const Callback<>& baseOnTransition,
                                                                  std::optional<float> anchoredScrollPositionX);
  static void TransitionToQuestUnitStandBySceneAsCreateBattle(int questStageMstId, bool isEventQuest,
                                                              std::optional<float> anchorPosition = {},
                                                              std::optional<SoundPlayData> overrideBgmData = {},
                                                              bool muteBgm = false);
  static void TransitionToQuestUnitStandBySceneAsJoinBattle(int questStageMstId, int battleNum, int questDataId,
                                                            bool isGve);
  static void TransitionToQuestFriendSelectScene();
  static void TransitionToQuestEventTopScene();
  static void TransitionToQuestUnitTopScene();
  static void TransitionToQuestSetUnitInfoScene();
  static void TransitionToRaidTopScene();
  static void TransitionToItemShopTopScene();
  static void TransitionToPhotoEventEditorScene(int questDataId, int questStageMstId, bool isAutoLap);
  static void TransitionToSpaceStarwispsGameScene(int questStageMstId);
  static void TransitionToSpaceStarwispsResultScene(int questStageMstId);
  static void TransitionToMypageFromResultScene();
  static void TransitionFromResultScene(SceneType nextScene, bool isEventQuest, bool isGve);
  // Runs backAction, unless the history would lead back into a battle, its stories or its result.
  static void BackSceneFromStageMenu(const std::string& backSceneName, QuestMapType questMapType,
                                     const Callback<>& backAction, bool isRaid = false);

  // --- Into a battle
  struct QuestStart {
    bool isShowScenario{};
    QuestStoryType questStoryType{};
    int questStageMstId{}, deckDataId{}, scenarioStoryIndex{}, poemStoryIndex{};
    bool isEventQuest{}, isRestart{}, isSpaceStarwispsStage{}, isAutoLap{};
  };
  // Whose battle begins. The map takes what waits to be shown for news of that area's arc, so another arc's is dropped.
  static void SetLastStoryArea(int questAreaMstId);
  // From the start button: the navigator's words, then the story or the battle.
  Routine GoToQuest(QuestStart start);
  static void TransitionToQuestSceneAsCreateBattle(int questStageMstId, int deckDataId, bool isEventQuest,
                                                   bool isRestart = false, bool isAutoLap = false);
  static void TransitionToGveAsCreateBattle(int questAreaMstId, int questStageMstId, int orderNo, int deckDataId);
  void TransitionToQuestSceneAsJoinBattle(int questStageMstId, int battleNum, int questDataId, int deckDataId);
  // Without a stage: that of the stored selection.
  static void TransitionToQuestSceneAsRestartFromDisconnect(int openQuestStageMstId, bool isGve);
  static void TransitionToQuestScene(int questStageMstId, QuestStartType questStartType, bool isAutoLap = false);
  static void TransitionToGve(int questStageMstId, QuestStartType questStartType);
  static Routine TransitionTutorialQuest(int questStageMstId);  // from the tutorial's story into its battle
  // The server's side of these moves. After a failure the player has been told.
  static RoutineOf<bool> ExecCreateBattle(int questStageMstId, int deckDataId, bool isEventQuest);
  static RoutineOf<std::optional<QuestStartType>> ExecCreateGveBattle(int orderNo, int deckDataId);
  static RoutineOf<bool> ExecJoinBattle(int battleNum, int questDataId, int deckDataId);

  // --- Stories, each behind its movie when it has one
  static void TransitionToScenarioSceneWhenPreBattle(int storyIndex, int questStageMstId, int deckDataId,
                                                     bool isTutorial = false);
  static void TransitionToPoemSceneWhenPreBattle(int storyIndex, int questStageMstId, int deckDataId);
  static void TransitionToScenarioSceneWhenPostBattle(int storyIndex, int questDataId, int questStageMstId,
                                                      BackType backType, PostTransitionScene postTransitionScene);
  static void TransitionToPoemSceneWhenPostBattle(int storyIndex, int questDataId, int questStageMstId,
                                                  BackType backType, PostTransitionScene postTransitionScene);
  static std::vector<std::string> GetQuestMovieList(int questStageMstId);
  static Routine DownloadQuestMovie(int questStageMstId);

  struct StoryChoice {
    int nextStoryIndex = -1;  // the stage asks nothing
    bool isFirstAnswer{};
  };
  static RoutineOf<StoryChoice> BifurcationStoryChoice(int questStageMstId, bool isScenario);
  static int GetStoryIndexByNightmare(int questStageMstId, int questWaveMstId, int artMstId);  // -1: none is forced
  static void ShowSelectStoryPopup(Callback<> transitionAction, MaskType hideMaskType);
  static RoutineOf<bool> UpdateMiniTutorial(int miniTutorialId);  // whether it was finished by this

  // --- Out of a battle
  struct BattleEnd {
    int questStageMstId{}, questDataId{};
    bool isAutoLap{};
    FailureType failureType{};
    int updateMiniTutorialId{};
    int forceScenarioStoryIndex = -1;
    BackType backType = BackType::Black;
  };
  // To the story, which only who has created the battle sees, or to the result.
  void TransitionFromQuestBattle(QuestStartType questStartType, BattleEnd end);
  static Routine ExecQuestResultFromQusetBattle(BattleEnd end);
  static Routine ExecQuestResultFromQuestBattleSpaceStarwisps(int questStageMstId, int questDataId);
  static Routine ExecQuestResultFromNavigatorTalk(QuestViewType questViewType, int questStageMstId, int questDataId);
  static void TransitionToQuestResultScene(int questDataId, int questStageMstId, bool isFirstAnswer = false,
                                           bool isAutoLap = false);
  static void TransitionFromQuestTutorialBattle(int questStageMstId, int characterMstId);

  // --- Prompts
  static std::string ValidateStamina(const UserModel& userModel, int useStamina);  // empty when it is enough
  void ShowApConfirmPopupWhenNotEnoughStamina();
  static void ShowPopupWhenNotEnoughStamina(bool isEnoughCoin, int possessionCoinNum, int useCoinNum);
  static void ShowUseCleanTicketPopup(const ItemMstModel& itemMstModel, int currentNum);
  void OnCleaningButtonClicked();
  // Asks first, unless the player has switched that off and no ticket is spent.
  static void ConfirmCleaning(const Net::Http::Clean::CleanCheckRes& res, LoadMode mode);
  void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst);
  static std::vector<ItemMstModel> GetSkipTicketItemMstData();
  // One for each master; none where the player holds nothing.
  static std::vector<ItemDataModel> GetItemDataModel(const std::vector<ItemMstModel>& itemMstModels);
  // Asks before one of an area's few plays is spent. True: the player has cancelled.
  static RoutineOf<bool> CheckLimitQuestPopup(QuestStageMstModel stageMstModel, VarekQuestAreaMstModel areaMstModel,
                                              int restCount);

 private:
  static void Move(SceneType target, const BaseInitialData& data = {});
  static void OpenStory(QuestStoryType type, const StoryInitialPreData& data);
  static void OpenStory(QuestStoryType type, const StoryInitialPostData& data);
  static bool OpenStoryAfterBattle(const QuestScenarioModel& story, const BattleEnd& end);
  Routine ResumeAfterRestartedBattle(BattleEnd end);
};

}  // namespace Varek::ControllerExtension::QuestOutBattle

namespace Varek {
using ControllerExtension::QuestOutBattle::QuestOutBattleControllerExtension;
}  // namespace Varek
