// The ways of QuestOutBattleControllerExtension into a battle.
#include "framework/common/KorvoCoroutine.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/quest_out_battle/QuestStageValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_battle/QuestBattleInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialInitData.h"
#include "game/model/common/Mapped.h"
#include "game/model/quest_battle/QuestBossStoryMstModel.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::ControllerExtension::QuestOutBattle {

using Api = QuestOutBattleControllerApiExtension;
using Selection = QuestUserStoredDataModelRepository;

namespace {

// Handed to OnErrorJoinBattle as the reason when a join is answered with success set to false.
constexpr TextKey joinRefusedText{924300};

// Lists the sound files of the stage's boss lines in pairs, each .acb followed by its .awb. Lines
// that share a sheet add it once: two lines on sheet a and one on b give vuz/a.acb, vuz/a.awb,
// vuz/b.acb, vuz/b.awb. A stage without voiced lines gives an empty list.
std::vector<std::string> BossVoiceFilesOf(int questStageMstId) {
  std::vector<std::string> files;
  for (const auto& line : Model::QuestBattle::QuestBossStoryMstModelRepository::GetByQuestStageMstId(questStageMstId)) {
    const std::string sheet = "vuz/" + line->voiceQueueSheet;
    // The emptiness test looks at the bare sheet name, because the joined path holds at least the
    // prefix. Searching for the .acb is enough, as both names of a pair go in together.
    if (line->voiceQueueSheet.empty() || std::ranges::count(files, sheet + ".acb")) continue;
    files.insert(files.end(), {sheet + ".acb", sheet + ".awb"});
  }
  return files;
}

// Makes no download call for a stage without voiced boss lines. It hands no result back, so
// callers cannot tell from it how the download went.
Routine FetchBossVoices(int questStageMstId) {
  if (const auto voices = BossVoiceFilesOf(questStageMstId); !voices.empty())
    co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(voices, false);
}

// Called only after a creation or a join has succeeded, so a refused start leaves the notification
// as it was.
void RemindOfFullStamina() {
  LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
}

// A stage counts when the map group number of its area stands in the mapGroup list of PelqConfig.
// The stage must be in the master data, since its record is read directly; an area without a map
// gives false.
bool IsPelqStage(int questStageMstId) {
  const int areaMstId = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId)->questAreaMstId;
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(areaMstId);
  return map && std::ranges::count(LoadedConfig::Get<PelqConfig>().mapGroup, map.MapGroupNum());
}

// A battle that another device has begun is not of the area that this one remembers, where the result would lead.
void SelectAreaOf(int questStageMstId) {
  const int areaMstId = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId)->questAreaMstId;
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(areaMstId);
  // An area without a map, or the one already selected, leaves the whole selection as it is, the
  // stage included.
  if (!map || Selection::Get().questAreaMstId == areaMstId) return;
  Selection::SetQuestMapType(map.MapType());
  Selection::SetQuestAreaMstId(areaMstId);
  Selection::SetQuestStageMstId(questStageMstId);
  Selection::SetIsGve(VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(areaMstId)->isGve);
  // Event maps keep their group and level in a store of their own, so the story's group, level and
  // last area below stay where the player left them.
  if (map.MapType() == QuestMapType::Event)
    return QuestUserStoredEventMapDataModelRepository::Upsert(map.MapGroupNum(), map.MapGroupLv());
  Selection::SetQuestMapGroupType(map.MapGroup());
  Selection::SetQuestLevelType(map.MapGroupLv());
  QuestOutBattleControllerExtension::SetLastStoryArea(areaMstId);
  // An area without a group record stores the characterOrderNo of the blank record.
  Selection::SetLastCharacterOrderNo(
      VarekQuestAreaGroupMstModelRepository::GetBy(&Data::Mst::VarekQuestAreaGroupMstRecord::questAreaMstId, areaMstId)
          .OrBlank()
          .characterOrderNo);
}

}  // namespace

// Moves the remembered story area on. If the old and the new area lie in different map groups, the
// effects for a new area, a new map and the notice movie are first marked as done; a move within
// one group leaves them alone.
void QuestOutBattleControllerExtension::SetLastStoryArea(int questAreaMstId) {
  using Effects = QuestOutBattleEffectModelRepository;
  using Maps = VarekQuestMapMstModelRepository;
  // Read before the setter at the end overwrites it. After that both lookups would give the same
  // map and no change of group would ever show.
  const auto last = Maps::GetByQuestAreaMstId(Selection::Get().lastAreaMstIdForDisplayAreaMenu);
  const auto next = Maps::GetByQuestAreaMstId(questAreaMstId);
  // Without an earlier area, or without a map for either one, there are no two groups to compare
  // and the effects stay untouched.
  if (last && next && last.MapGroup() != next.MapGroup()) {
    Effects::DoneNewAreaEffect();
    Effects::DoneNewMapEffect();
    Effects::DoneNoticeMovieEffect();
  }
  Selection::SetLastAreaMstIdForDisplayAreaMenu(questAreaMstId);
}

// Lets the navigator finish talking, then leaves by one of four ways: poem, scenario,
// SpaceStarwisps or the quest scene. Only the last asks from here for a battle to be created; poem
// and scenario are given the deck along with the stage.
Routine QuestOutBattleControllerExtension::GoToQuest(QuestStart start) {
  const auto navigator = NavigatorTalkControllerExtension::Of(*this);
  co_await navigator->ExecuteNaviWithOutApi(NavigatorTalkType::BeforeQuestStart, start.questStageMstId);
  // Two conditions hold the start back: the talk must have ended, and then the loop below yields a
  // frame at a time until the navigator holds no talk parts any more.
  co_await navigator->WaitEndNavigatorTalk();
  while (navigator->NavigatorTalkParts()) co_await NextFrame();

  IEventMask::Instance()->Show(MaskType::Scene);
  HeaderCanvas::Instance()->SetActive(false);
  FooterCanvas::Instance()->SetActive(false);

  // An auto lap skips the story even when isShowScenario is set: with both true the type becomes
  // None and the choice falls to the last two branches.
  const auto story = start.isShowScenario && !start.isAutoLap ? start.questStoryType : QuestStoryType::None;
  if (story == QuestStoryType::Poem) {
    TransitionToPoemSceneWhenPreBattle(start.poemStoryIndex, start.questStageMstId, start.deckDataId);
  } else if (story == QuestStoryType::Scenario) {
    TransitionToScenarioSceneWhenPreBattle(start.scenarioStoryIndex, start.questStageMstId, start.deckDataId);
  } else if (start.isSpaceStarwispsStage) {
    // The story is tested first, so a SpaceStarwisps stage with a poem to show leaves for the poem
    // instead.
    TransitionToSpaceStarwispsGameScene(start.questStageMstId);
  } else {
    TransitionToQuestSceneAsCreateBattle(start.questStageMstId, start.deckDataId, start.isEventQuest, start.isRestart,
                                         start.isAutoLap);
  }
}

// The move to the battle hangs on the result of ExecCreateBattle: on false the callback does
// nothing and the player stays on this screen.
void QuestOutBattleControllerExtension::TransitionToQuestSceneAsCreateBattle(int questStageMstId, int deckDataId,
                                                                             bool isEventQuest, bool isRestart,
                                                                             bool isAutoLap) {
  // On a restart the stage is marked as having given its first reward, whether or not the creation
  // then succeeds.
  if (isRestart) QuestVarekStageDataModelRepository::UpdateHasGotFirstReward(questStageMstId, true);
  // TransitionToQuestSceneAsJoinBattle sets this flag to true, so it is cleared here, or an
  // earlier join would still show for a battle that the player has created.
  Selection::SetIsJoinQuestForReconnect(false);
  KorvoCoroutine::Process(BaseController::Instance()->GetObject(),
                          ExecCreateBattle(questStageMstId, deckDataId, isEventQuest), [=](bool isCreated) {
                            if (isCreated)
                              TransitionToQuestScene(questStageMstId, QuestStartType::CreateBattle, isAutoLap);
                          });
}

// Two requests must succeed in turn, the unit info and the initialization of the stage. If either
// fails the result is false, and neither the voices nor the stamina reminder are reached.
RoutineOf<bool> QuestOutBattleControllerExtension::ExecCreateBattle(int questStageMstId, int deckDataId,
                                                                    bool isEventQuest) {
  // Stays ahead of the initialization, whose joinStatus argument is read from the player's own
  // data only after this request has come back.
  if (!co_await Api::GetUnitInfo(OnError)) co_return false;

  const auto joinType = isEventQuest ? QuestJoinType::Event : QuestJoinType::Normal;
  // Stored before the request goes out, so the stage id is kept even when the initialization
  // fails.
  StoredValueBase::SetValue(LatestQuestStageMstIdValue{.questStageMstId = questStageMstId});
  if (!co_await QuestBattleApi::InitializeStage(questStageMstId, UserQuestDataModelRepository::GetOwnData().joinStatus,
                                                deckDataId, static_cast<int>(joinType), {}, OnError))
    co_return false;

  // Here the voices come after the creation, while a join fetches them first. Either way they are
  // dealt with before the scene changes, since the caller moves only on a true result.
  co_await FetchBossVoices(questStageMstId);
  RemindOfFullStamina();
  co_return true;
}

// The area and the stage are stored only once the request has succeeded, so a failure leaves the
// selection as it was. The start type is taken from the answer, not assumed.
void QuestOutBattleControllerExtension::TransitionToGveAsCreateBattle(int questAreaMstId, int questStageMstId,
                                                                      int orderNo, int deckDataId) {
  KorvoCoroutine::Process(BaseController::Instance()->GetObject(), ExecCreateGveBattle(orderNo, deckDataId),
                          [=](std::optional<QuestStartType> startType) {
                            if (!startType) return;
                            Selection::SetQuestAreaMstId(questAreaMstId);
                            Selection::SetQuestStageMstId(questStageMstId);
                            TransitionToGve(questStageMstId, *startType);
                          });
}

// Gives no value on failure, otherwise the way into the battle. Unlike ExecCreateBattle it asks
// for no unit info, fetches no voices and sets no stamina reminder.
RoutineOf<std::optional<QuestStartType>> QuestOutBattleControllerExtension::ExecCreateGveBattle(int orderNo,
                                                                                                int deckDataId) {
  using enum Net::Http::QuestBattle::QuestInitializeStageType;
  const auto answer = co_await GveOutBattleApi::InitializeStage({orderNo, deckDataId}, {}, OnError);
  if (!answer) co_return std::nullopt;
  // A request to create can end as a join: the status OtherUserMakeRoom gives JoinBattle, and any
  // other status counts as a battle created by this player.
  co_return answer->initializeStatus == static_cast<int>(OtherUserMakeRoom) ? QuestStartType::JoinBattle
                                                                            : QuestStartType::CreateBattle;
}

// The voices come first: from the join on the party counts on this player.
static RoutineOf<bool> JoinBattleWithVoices(int questStageMstId, int battleNum, int questDataId, int deckDataId) {
  co_await FetchBossVoices(questStageMstId);
  co_return co_await QuestOutBattleControllerExtension::ExecJoinBattle(battleNum, questDataId, deckDataId);
}

// The stage id serves the voices and the scene, while the join itself goes by battleNum and
// questDataId. The final move leaves isAutoLap at its default.
void QuestOutBattleControllerExtension::TransitionToQuestSceneAsJoinBattle(int questStageMstId, int battleNum,
                                                                           int questDataId, int deckDataId) {
  IEventMask::Instance()->Show(MaskType::Scene);  // a question has taken away that of the start button
  Selection::SetIsJoinQuestForReconnect(true);
  KorvoCoroutine::Process(GetObject(), JoinBattleWithVoices(questStageMstId, battleNum, questDataId, deckDataId),
                          [=](bool isJoined) {
                            if (isJoined) TransitionToQuestScene(questStageMstId, QuestStartType::JoinBattle);
                          });
}

// Checks the quest unit against the battle and asks to join only if that passes. False covers a
// failed check, a join without an answer and an answer that refuses.
RoutineOf<bool> QuestOutBattleControllerExtension::ExecJoinBattle(int battleNum, int questDataId, int deckDataId) {
  if (!co_await Api::CheckQuestUnit(battleNum, questDataId, OnErrorJoinBattle)) co_return false;
  const auto answer = co_await QuestBattleApi::JoinStage(battleNum, questDataId, deckDataId, {}, OnErrorJoinBattle);
  if (!answer) co_return false;
  // An answer did arrive here, but it refuses the join. It is turned into an error with a fixed
  // text, so that a refusal reaches the same handler that the requests were given.
  if (!answer->success) {
    Log::Warning("Error! TransitionToQuestSceneAsJoinBattle");
    OnErrorJoinBattle({{.reason = joinRefusedText()}});
    co_return false;
  }
  RemindOfFullStamina();
  co_return true;
}

// An id below 1 means that the caller names no open stage. Then both the stage and isGve come from
// the stored selection and the isGve argument is ignored: with id 0 and stored stage 1203, stage
// 1203 is resumed.
void QuestOutBattleControllerExtension::TransitionToQuestSceneAsRestartFromDisconnect(int openQuestStageMstId,
                                                                                      bool isGve) {
  if (openQuestStageMstId < 1) {
    const auto selection = Selection::Get();
    openQuestStageMstId = selection.questStageMstId;
    isGve = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(selection.questAreaMstId).OrBlank().isGve;
  }
  // Comes before either move, so that the selection already fits the resumed stage when the battle
  // scene opens.
  SelectAreaOf(openQuestStageMstId);
  if (isGve) return TransitionToGve(openQuestStageMstId, QuestStartType::RestartFromDisconnect);
  TransitionToQuestScene(openQuestStageMstId, QuestStartType::RestartFromDisconnect);
}

// Chooses among three battle scenes. PigStageConfig is asked first, so a stage listed there goes
// to the pig scene even if its map group is also one of PelqConfig.
void QuestOutBattleControllerExtension::TransitionToQuestScene(int questStageMstId, QuestStartType questStartType,
                                                               bool isAutoLap) {
  const QuestBattleInitialData data{questStartType, questStageMstId, isAutoLap};
  // The lookup yields the config record itself and not just a yes or no, because the pig scene is
  // given that record beside the common data.
  if (const auto pig =
          FirstWith(LoadedConfig::All<PigStageConfig>(), &PigStageConfig::questStageMstId, questStageMstId))
    return Move(SceneType::PigQuestBattleController, QuestBattlePigInitialData{data, *pig});
  Move(IsPelqStage(questStageMstId) ? SceneType::PelqQuestBattleController : SceneType::QuestBattleController, data);
}

// There is one scene for these battles whatever the stage, so none of the lookups of
// TransitionToQuestScene are needed.
void QuestOutBattleControllerExtension::TransitionToGve(int questStageMstId, QuestStartType questStartType) {
  Move(SceneType::GveBattleController, QuestBattleInitialData{questStartType, questStageMstId});
}

// Without a user model there is no gvgCharacterMstId to hand over, so the player stays on the
// present screen.
Routine QuestOutBattleControllerExtension::TransitionTutorialQuest(int questStageMstId) {
  const auto user = co_await GetUserModel();
  if (!user) co_return;
  Move(SceneType::QuestTutorialController,
       Manager::QuestBattle::QuestTutorialInitData{user->gvgCharacterMstId, questStageMstId});
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
