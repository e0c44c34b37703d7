/*
 * Places the test's player in guild 2 and moves the clock relative to that guild's next match. The
 * constructor prepares the server before a client is started: timetable, membership, match and
 * tutorial flag. GoTo and Watch then use the stored match, while SeeState polls the name that the
 * screen's state machine gives.
 */
#pragma once
#include "engine/render/device/RenderDevice.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildBattles.h"
#include "standin/player/Guides.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// Ann's guild meets another one, for three minutes unless the walk says otherwise.
//
//   Start();
//   GoTo(-30);                // seconds from the battle's start
//   Tap("headerGvgButton");         // or Watch(GvgPlayType::OwnReplay), after its end
//   SeeState("Eve");
template <class Base>
class GuildBattleOn : public Base {
 protected:
  using Place = std::source_location;
  static constexpr int ownGuild = 2;

  template <class... Arguments>
  explicit GuildBattleOn(int minutes, Arguments... arguments) : Base(arguments...) {
    // The end times are changed before NextMatchOf is asked. With 3 minutes, a slot that starts at
    // 12:00 ends at 12:03.
    this->server.Run([&](World& world) {
      for (auto& slot : world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(minutes);
      Standin::Admit(world, *Standin::FindGuild(world, ownGuild), world.FindOrAdd(this->uuid).account.userId);
      match = Standin::NextMatchOf(world, ownGuild);
    });
    this->OnServer([](Player& ann) { Standin::SetMiniTutorialFlag(ann, MiniTutorialType::GvgTutorial); });
  }

  // Differs from the id of the copied deck, so that a test can tell by the id which of the two a
  // member uses.
  static constexpr int secondDeck = 77;
  static void AddSecondDeck(Player& player) {
    auto deck = Standin::DecksOf(player).front();
    deck.deckDataId = secondDeck;
    deck.deckName = "Evening";
    deck.isGvg = false;
    deck.isGvgSubSet = true;
    Standin::DecksOf(player).push_back(deck);
  }

  static void UseTallScreen() {  // from the login on
    // Has to be registered before Start, since the device is reopened at the moment the login
    // scene is loaded.
    SceneManager::SceneLoaded().Add([](const std::string& scene) {
      if (scene == "Login")
        RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
    });
  }

  // In a battle of 180 seconds, 100 leaves 80 to play and 400 lies 220 past the end.
  void GoTo(double second, Place place = Place::current()) {
    this->SetClock(match.startTime.AddSeconds(second), place);
  }

  // As the screens that offer a recording do. The battle has been fought by the computer, unless it is on.
  void Watch(GvgPlayType type, TimeSpan elapsed = {}, Place place = Place::current()) {
    SpectateInitialData data{.elapsedTime = elapsed,
                             .battleNum = 1,
                             .gvgDataId = match.gvgDataId,
                             .ownGuildId = ownGuild,
                             .gvgPlayType = type};
    const auto screen = BaseController::Instance();
    // Screen and data are captured by copy, so the callback doesn't lean on this stack frame.
    screen->CheckFirestore(data, [=] { screen->OnTransitionSceneStart("GvgBattleControllerVer2", data); });
    this->SeeScreen("GvgBattleControllerVer2", place);
  }

  // Null while another screen is shown. State checks for that, but tests that dereference it must
  // have seen the battle screen first.
  static Ref<GvgBattleController> Screen() {
    return dynamic_cast<GvgBattleController*>(BaseController::Instance().Get());
  }
  static std::string State() { return Screen() && Screen()->FsmBase() ? Screen()->FsmBase()->StateName() : ""; }
  // The default argument is evaluated at the call, so a wait that fails can name the test's line
  // instead of this one.
  void SeeState(const std::string& name, Place place = Place::current()) {
    this->WaitUntil("the battle's state is " + name, [&] { return State() == name; }, place);
  }

  Standin::GuildMatch match;
};

class GuildBattleFixture : public GuildBattleOn<PlayFixture> {
 protected:
  explicit GuildBattleFixture(int minutes = 3) : GuildBattleOn(minutes) {}
};

}  // namespace Play
