/*
 * Carries a presentation from its start to its one callback. InitializeAndPlay stores the inputs
 * and starts the derived class's Play in a task; Animate then runs the animation to its end. That
 * end, a skip and an exception in Play all arrive at OnClose, which removes the object and reports
 * back.
 */
#include "game/controller/gvg_tournament/GvgTournamentView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/motion/AnimationEvents.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Controller::GvgTournament {

ANIMATION_EVENT(GvgTournamentView, PlaySE);

// The animation waits for what it shows.
void GvgTournamentView::OnCreate() { animator->SetEnabled(false); }

void GvgTournamentView::InitializeAndPlay(int gvgTournamentEventId, Callback<int> onEnd, const FlagDictionary& flags) {
  eventId = gvgTournamentEventId;
  onFinish = std::move(onEnd);
  flagDict = flags;
  // The view is a parameter and not a capture, because the temporary lambda is gone once the
  // coroutine has been suspended.
  StartTask([](GvgTournamentView& view) -> Routine {
    try {
      co_await view.Play();
    } catch (...) {
      LogCurrentException("GvgTournamentView");
      // After an exception the caller still gets its callback and isn't left waiting.
      view.OnClose();
    }
  }(*this));
}

void GvgTournamentView::OnClose() {
  // Asked for before Destroy, while the view and an override's fields are surely still there.
  const int talk = GetNavigatorTalkMstId();
  GetObject().Destroy();
  // The exchange empties onFinish before the call, so a second OnClose, as when a skip meets the
  // end of the animation, finds nothing to call.
  if (const auto finish = std::exchange(onFinish, {})) finish(talk);
}

void GvgTournamentView::PlayBgm() {
  SoundManager::Instance()->LoadCueSheet(BgmCueSheet);
  SoundManager::Instance()->Play(BgmCueSheet, BgmCueName);
}

void GvgTournamentView::PlaySE(std::string cueName) {
  SoundManager::Instance()->LoadCueSheet(SeCueSheet);
  SoundManager::Instance()->Play(SeCueSheet, cueName, true);
}

Routine GvgTournamentView::DonwloadSoundData(std::string cueSheet) {
  const std::string path = "vuz/" + cueSheet;
  // A cue sheet consists of two files: "bgm_gvg6" asks for vuz/bgm_gvg6.acb and vuz/bgm_gvg6.awb.
  return ResourceFileDownloadManager::Instance().DownloadResourceFileList({path + ".acb", path + ".awb"}, false);
}

Routine GvgTournamentView::Animate() {
  animator->SetEnabled(true);
  // A frame can step over the exact end, so the test is for 1 or more.
  co_await Until([this] { return animator->CurrentState().normalizedTime >= 1; });
  OnClose();
}

}  // namespace Varek::Controller::GvgTournament
