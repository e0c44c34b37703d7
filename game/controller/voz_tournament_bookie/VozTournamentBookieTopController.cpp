/*
 * Shows the entry screen of the polls, leads on to betting and history, and plays an effect once
 * the tournament has reached its End class. Fill loads the data and settles the event id, Appear
 * moves the screen in, and then either the mini tutorial or the effect follows. A finished
 * tutorial hands over to the effect too, so both routes meet in PlayWinnerConfirmedEffect, which
 * decides for itself whether there is anything to play.
 */
#include "common/data/Kvs.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/controller/voz_tournament_bookie/VozTournamentBookieScreen.h"
#include "game/data/tutorial/MiniTutorialType.h"
#include "game/data/voz_tournament_bookie/VozTournamentBookieStoredValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/event_handler/voz_tournament/VozTournamentBookieTopInitialData.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieTopView.h"

namespace Varek::Controller::VozTournamentBookie {

using namespace View::VozTournamentBookie;
using Config::VozTournamentBookie::TournamentGameType;

// Where the polls of the championship begin. The first visit after its end celebrates the champion.
class VozTournamentBookieTopController : public VozTournamentBookieScreen,
                                         public IVozTournamentBookieTopEventHandler,
                                         public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = VozTournamentBookieTopInitialData;
  static constexpr const char *winnerEffectSeCueSheetName = "se_voz_vote", *winnerEffectSeCueName = "se_voz_vote@001";

  // Data of another type is ignored, so the screen then asks for event 0 and starts at scroll
  // position 0.
  void Initialize(const BaseInitialData& data) override {
    const auto* initial = data.As<InitialData>();
    if (!initial) return;
    eventId = initial->eventId;
    initGuildScrollPositionX = initial->guildScrollPositionX;
  }
  // Raises the view before the way back begins, the counterpart of Lower in Appear.
  void OnTransitionSceneBackStart() override {
    bookieTopView->Raise();
    VozTournamentBookieScreen::OnTransitionSceneBackStart();
  }
  void OnClickBookieBetSceneButton() override {
    // Keeps the event but not the scroll position, which PlaceOfReader saves when the player
    // leaves for a guild.
    UpdateCurrentInitialData(InitialData{.eventId = eventId});
    OnTransitionSceneStart("VozTournamentBookieBet",
                           VozTournament::VozTournamentBookieBetInitialData{.eventId = eventId});
  }
  void OnClickBookieHistorySceneButton() override {
    UpdateCurrentInitialData(InitialData{.eventId = eventId});
    OnTransitionSceneStart("VozTournamentBookieHistory",
                           VozTournament::VozTournamentBookieHistoryInitialData{.eventId = eventId});
  }
  // Closes the tutorial's popup first, then gives the effect that Appear held back its turn.
  void WhenMiniTutorialConversationFinished() override {
    OnHidePopup(GetCurrentPopupView());
    StartTask(PlayWinnerConfirmedEffect());
  }

 private:
  RoutineOf<bool> Fill() override;
  void Appear() override;
  BaseInitialData PlaceOfReader() const override {
    return InitialData{.eventId = eventId, .guildScrollPositionX = bookieTopView->GuildScrollPositionX()};
  }
  // With nothing stored yet this gives a fresh record, so callers need no check for a missing one.
  static VozTournamentBookieStoredValue Stored() {
    return Kvs::Instance().GetDataSync<VozTournamentBookieStoredValue>().value_or(VozTournamentBookieStoredValue());
  }
  // Reads the store anew on each call, so the answer turns false as soon as the mark for this
  // event is saved.
  bool IsPlayWinnerConfirmedEffect() const {
    return bookieTopRes.classNo == static_cast<int>(TournamentGameType::End) && !Stored().IsPlayedEffect(eventId);
  }
  Routine PlayWinnerConfirmedEffect();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieTopView, bookieTopView);
  WIRED(VozTournamentButton, vozTournamentButton);
  WIRED(SceneObject, winnerConfirmedEffectBackground);
  WIRED(Particles, winnerConfirmedEffect);

  int eventId = 0;
  float initGuildScrollPositionX = 0;
  BookieTopRes bookieTopRes;
};
SCENE("VozTournamentBookieTop", VozTournamentBookieTopController);

RoutineOf<bool> VozTournamentBookieTopController::Fill() {
  const auto answer = co_await VozTournamentBookieApi::GetBookieTop({eventId}, {}, LeaveAfterError());
  if (!answer) co_return false;
  bookieTopRes = *answer;
  eventId = bookieTopRes.bookieData.eventId;  // whoever came by an old link means the present one
  bookieTopView->Initialize(bookieTopRes, ItemMstModelRepository::GetByItemMstId(bookieTopRes.bookieItemData.itemMstId),
                            initGuildScrollPositionX, co_await GetFlagDictionary());
  // Comes after eventId has been taken from the answer, because the played mark is looked up and
  // saved under that id. The background is thus in place before the screen moves in.
  winnerConfirmedEffectBackground->SetActive(IsPlayWinnerConfirmedEffect());
  co_return true;
}

void VozTournamentBookieTopController::Appear() {
  StartTransitionInAnimation([this] {
    // When a tutorial starts, the effect waits for WhenMiniTutorialConversationFinished; otherwise
    // it starts here, so the two do not overlap.
    if (!CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(
            static_cast<int>(MiniTutorialType::VozTournamentBookieTop)))
      StartTask(PlayWinnerConfirmedEffect());
  });
  bookieTopView->Lower();
}

// Once for each championship, also when the player leaves in the middle of it.
Routine VozTournamentBookieTopController::PlayWinnerConfirmedEffect() {
  // Callers start this without asking first, so a visit with nothing to celebrate ends here.
  if (!IsPlayWinnerConfirmedEffect()) co_return;
  auto stored = Stored();
  // The mark is written before the first wait below, so a second start during the effect already
  // finds it and stops at the check above.
  stored.SavePlayedEffect(eventId);
  Kvs::Instance().SetData(stored);
  {
    // Lives until the closing brace, so the mask covers the effect and is released before the
    // background is switched off.
    const EventMaskCanvasScope mask(MaskType::Transition, true);
    winnerConfirmedEffect->GetObject().SetActive(true);
    SoundManager::Instance()->LoadCueSheet(winnerEffectSeCueSheetName);
    SoundManager::Instance()->Play(winnerEffectSeCueSheetName, winnerEffectSeCueName);
    // Gives the particles just switched on a frame to begin; if IsPlaying were still false, the
    // wait below would end at once.
    co_await NextFrame();
    co_await Until([this] { return !winnerConfirmedEffect->IsPlaying(); });
    winnerConfirmedEffect->GetObject().SetActive(false);
  }
  winnerConfirmedEffectBackground->SetActive(false);
}

}  // namespace Varek::Controller::VozTournamentBookie
