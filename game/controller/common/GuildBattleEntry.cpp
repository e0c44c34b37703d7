/*
 * Decides where a player who opens the guild battle ends up, and offers replays to watch.
 * OpenGuildBattle checks progress and membership, then the configuration picks one of two ways:
 * OpenBySchedule goes by a schedule it requests, OpenByStatus by a numeric status from the server.
 * Both lead into the battle through EnterBattle, to the refusal on the day of joining, or to
 * GvgTop. TryReplay stands apart: it fetches the replays and passes the chosen one through a
 * Firestore check before the scene opens.
 */
#include "game/controller/common/GuildBattleEntry.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/event_handler/gvg_battle/SpectateInitialData.h"
#include "game/event_handler/gvg_out_battle/GvgReplaySelectionInitData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Common {

namespace {

void RefuseOnJoinDay(BaseController& screen) {
  screen.OnShowPopup(BaseController::CommonOKPopupName,
                     GeneralPopupView::InitData{
                         .description = LocalizationManager::Localize(
                             20777, "ギルドに所属した日はコロシアムに参加できません。\n翌日までお待ちください。")});
}

// Without the finished tutorial the battle and mode are dropped: OK leads to the guild's top
// screen with isTutorialWanted set, and the player has to open the battle anew afterwards.
void EnterBattle(BaseController& screen, const MiniTutorialModel& progress, SceneType battle, LoadMode mode) {
  if (progress.IsMiniTutorialFinishedByType(MiniTutorialType::GvgTutorial))
    return screen.OnTransitionSceneStart(battle, mode);
  screen.OnShowPopup(BaseController::CommonQuestionPopupName,
                     GeneralPopupView::InitData{
                         .description = LocalizationManager::Localize(
                             20778, "コロシアムのチュートリアルが終了していません。\nチュートリアルを始めますか？"),
                         .okAct = Guarded(&screen, [&screen] {
                           screen.OnTransitionSceneStart(std::string(NameOf(SceneType::GuildTop)),
                                                         Guild::GuildTopInitialData{.isTutorialWanted = true});
                         })});
}

// By the day's schedule.
Routine OpenBySchedule(BaseController& screen, const MiniTutorialModel& progress) {
  using Model::GvgOutBattle::gvgType;
  // The result only tells whether the call has worked; the schedule itself is read from the
  // repository next.
  if (!co_await GvgOutBattleApi::GetCurrentGvgSchedule({}, screen.ShowErrors())) co_return;
  const auto schedule = Model::GvgOutBattle::GvgOutBattleTopModelRepository::GetCurrentGvgSchedule();
  if (!schedule) co_return OpenFromHeader(screen, SceneType::GvgTop);
  HeaderCanvas::Instance()->SetCurrentGvgSchedule(*schedule);
  // The day of joining is checked for None and Prohibit alone. Another type enters the battle if
  // its eve and end times pass the date check, and whatever is left over opens GvgTop.
  if (schedule->Type() == gvgType::None || schedule->Type() == gvgType::Prohibit) {
    if (GuildModelRepository::GetOwn()->HasJoinedToday()) co_return RefuseOnJoinDay(screen);
  } else if (DateUtil::AreBothDatesValid(schedule->EveTime(), schedule->EndTime())) {
    co_return EnterBattle(screen, progress, SceneType::GvgBattleControllerVer2, LoadMode::Additive);
  }
  OpenFromHeader(screen, SceneType::GvgTop);
}

void OpenByStatus(BaseController& screen, const MiniTutorialModel& progress,
                  const Net::Http::GvgOutBattle::GetGvgViewParamsRes& params) {
  constexpr int before = 1, soon = 2, running = 3, joinedToday = 4, joinedTodayToo = 5;
  if (params.status == joinedToday || params.status == joinedTodayToo) return RefuseOnJoinDay(screen);
  // Status 2 enters only with isBattleWaitTime; without it, it opens GvgTop as 1 does. A status
  // such as 7 is logged and opens GvgTop too.
  if (params.status == running || (params.status == soon && params.isBattleWaitTime))
    return EnterBattle(screen, progress,
                       ContentsBlocker::Instance().IsContentAvailable("ColosseumV2")
                           ? SceneType::GvgBattleControllerVer2
                           : SceneType::GvgBattleController,
                       LoadMode::Replace);
  if (params.status != before && params.status != soon)
    Log::Error("battle statusがおかしい。battle_status={}", params.status);
  RefreshHeaderButton(params);
  OpenFromHeader(screen, SceneType::GvgTop);
}

}  // namespace

Routine OpenGuildBattle(BaseController& screen) {
  // Lives until the coroutine ends, through the requests below and on each early return.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(screen.ShowErrors());
  if (!progress || !progress->HasGuildReleased()) co_return;
  if (!GuildModelRepository::GetOwn()->IsAffiliation()) co_return screen.OnShowPopup("HeaderJoinGuildPopup");
  if (LoadedConfig::Get<Data::Gvg::GvgConfigValue>().useCurrentSchedule) {
    // Awaited to its end, because it holds a reference to progress, which is a local of this
    // coroutine.
    co_await OpenBySchedule(screen, *progress);
    co_return;
  }
  // Shared, because the answer's callback keeps its own copy of the pointer and can still write to
  // it if this coroutine is already gone.
  const auto params = std::make_shared<std::optional<Net::Http::GvgOutBattle::GetGvgViewParamsRes>>();
  co_await Util::Finishes([&](Util::OnEnd onEnd) {
    const auto onAnswer = [=](const auto* answer) {
      if (answer) *params = *answer;
      onEnd();
    };
    // An error has to end the wait as well. The params then stay empty, and no screen opens.
    const auto onError = [onEnd, tell = screen.ShowErrors()](const auto& errors) {
      tell(errors);
      onEnd();
    };
    GvgOutBattleApi::GetGvgViewParams(onAnswer, onError, onEnd);
  });
  if (*params) OpenByStatus(screen, *progress, **params);
}

Routine TryReplay(BaseController& screen, TimeSpan elapsedTime) {
  const auto answer = co_await GvgBattleApi::GetReplayList({}, screen.ShowErrors());
  if (!answer) co_return;
  // Runs when a replay is picked, after this coroutine may have returned, so elapsedTime is
  // captured by value.
  const auto watch = [&screen, elapsedTime](const Net::Http::GvgBattleReplay::ReplayData& battle) {
    SpectateInitialData data{.elapsedTime = elapsedTime,
                             .battleNum = battle.battleNum,
                             .gvgDataId = battle.gvgDataId,
                             .ownGuildId = battle.ownGuildId,
                             .gvgPlayType = battle.gvgPlayType,
                             .isVOZTournament = battle.isVOZTournament};
    // The shard counts from one less than firestoreId: 1 becomes 0, and 3 becomes 2.
    data.firestoreShardId = battle.firestoreId - 1;
    // Takes its own copy of data, since the local one is gone if the check answers after watch has
    // returned.
    const Callback<> open = Guarded(&screen, [&screen, data] {
      screen.OnTransitionSceneStart(std::string(NameOf(SceneType::GvgBattleControllerVer2)), data);
    });
    if (battle.isVOZTournament)
      screen.CheckFirestoreForVoz(data, open);
    else
      screen.CheckFirestore(data, open);
  };
  screen.OnShowPopup("GvgReplaySelectionPopup",
                     GvgReplaySelectionInitData{.replayDatas = answer->replayList, .onOk = Guarded(&screen, watch)});
}

}  // namespace Varek::Controller::Common
