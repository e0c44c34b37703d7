/*
 * Checks that the shard of a voz battle is among the configured ones, then has the screen check
 * Firestore and opens the battle scene from the callback.
 */
#include "game/controller/gvg_battle/VozBattleEntry.h"

#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/config/gvg_battle/GvgReplayDefine.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::GvgBattle {

void WatchVozBattle(BaseController& screen, const SpectateInitialData& battle) {
  // With three shards the numbers 0 to 2 pass. The size is taken as a signed number, so the
  // comparison stays between signed values.
  if (battle.firestoreShardId < 0 || battle.firestoreShardId >= std::ssize(LoadedConfig::Answer().vozFirestoreConfig)) {
    Log::Error("Firestore ShardId Error: there is no shard {}", battle.firestoreShardId);
    return screen.OnShowPopup(
        BaseController::CommonOKPopupName,
        GeneralPopupView::InitData{.description = GvgReplayDefine::GvgRealTimeLoadingErrorText()});
  }
  // The battle is copied into the callback, since the caller's reference may be gone when it runs.
  screen.CheckFirestoreForVoz(battle, Guarded(&screen, [&screen, battle] {
                                screen.OnTransitionSceneStart(std::string(NameOf(SceneType::GvgBattleControllerVer2)),
                                                              battle);
                              }));
}

}  // namespace Varek::Controller::GvgBattle
