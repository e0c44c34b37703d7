/*
 * Opens the scene of a watched battle for two kinds of battle by one path. Each public function
 * gives Watch the size of its own shard list, its own sign-in method and its own error text, and
 * Watch does the check and the transition.
 */
#include "game/controller/gvg_battle/WatchedBattles.h"

#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/config/gvg_battle/GvgReplayDefine.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::GvgBattle {

using SignIn = void (BaseController::*)(const BaseInitialData& data, Callback<> callback);

static void Watch(BaseController& screen, const SpectateInitialData& battle, size_t shards, SignIn signIn,
                  const TextKey& failure) {
  // With two shards only 0 and 1 pass. Any other number ends in the popup, before a sign-in is
  // tried.
  if (battle.firestoreShardId < 0 || battle.firestoreShardId >= static_cast<int>(shards)) {
    Log::Error("Firestore ShardId Error: there is no shard {}", battle.firestoreShardId);
    return screen.OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{.description = failure()});
  }
  (screen.*signIn)(battle, Guarded(&screen, [&screen, battle] {
                     // The callback keeps its own copy of the battle, as it may run after the
                     // caller's data is gone.
                     screen.OnTransitionSceneStart(std::string(NameOf(SceneType::GvgBattleControllerVer2)), battle);
                   }));
}

void WatchVozBattle(BaseController& screen, const SpectateInitialData& battle) {
  Watch(screen, battle, LoadedConfig::Answer().vozFirestoreConfig.size(), &BaseController::CheckFirestoreForVoz,
        GvgReplayDefine::GvgRealTimeLoadingErrorText);
}

void WatchRecordedBattle(BaseController& screen, const SpectateInitialData& battle) {
  // This list and sign-in method belong together: the shard number is an index into the list that
  // matches the method.
  Watch(screen, battle, LoadedConfig::Answer().firestoreConfig.size(), &BaseController::CheckFirestore,
        GvgReplayDefine::GvgReplayLoadingErrorText);
}

}  // namespace Varek::Controller::GvgBattle
