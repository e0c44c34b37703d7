#pragma once
#include "engine/core/Callback.h"
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "game/event_handler/common/FlagChoice.h"

namespace Varek::Controller::GvgTournament {

// A presentation of the guilds' tournament. It fetches what it shows, plays over the screen, and then goes. That comes
// to an end exactly once, whatever fails or is skipped.
class GvgTournamentView : public Component {
 public:
  static constexpr const char *BgmCueSheet = "bgm_gvg6", *BgmCueName = "bgm_gvg6@000", *SeCueSheet = "se_gvg_002";
  static constexpr const char* BgmCueSheet_Last = "bgm_gvg_voz";  // the movie screen plays it

  // At the end the callback hears which talk of the navigator is to follow; 0: none.
  void InitializeAndPlay(int gvgTournamentEventId, Callback<int> onFinish, const FlagDictionary& flags);
  void OnSkip() { OnClose(); }
  void OnClose();
  virtual int GetNavigatorTalkMstId() const { return navigatorTalkMstId; }

  void PlayBgm();
  void PlaySE(std::string cueName);  // for the animation

 protected:
  void OnCreate() override;
  virtual Routine Play() = 0;
  static Routine DonwloadSoundData(std::string cueSheet);
  Routine Animate();  // up to the end of the presentation

  WIRED_SELF(Animator, animator);
  AUTHORED(int, navigatorTalkMstId, 0);

  int eventId{};
  FlagDictionary flagDict;

 private:
  Callback<int> onFinish;
};

}  // namespace Varek::Controller::GvgTournament
