/*
 * Lets the tests of the home screen change the server's answers and wait until the screen can be
 * used. Offer and Configure change records in the server's world, so a screen that is already
 * loaded shows the change after it has asked again.
 */
#pragma once
#include "game/controller/my_page/MyPageController.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/guild/Guilds.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Net::Http::Config::GetConfigRes;

// For walks on the home screen. The scene "HomeDetail" is an empty screen to come from, or to open above it.
class HomeFixture : public PlayFixture {
 protected:
  HomeFixture() { frameLength = 0.1; }

  void Offer(const std::function<void(GetMyPageInfoRes&)>& change) {
    server.Run([&](World& world) { change(world.config.One<GetMyPageInfoRes>()); });
  }
  void Configure(const std::function<void(GetConfigRes&)>& change) {
    server.Run([&](World& world) { change(world.config.One<GetConfigRes>()); });
  }
  int JoinGuild() {
    int id = 0;
    OnServer([&](Player& ann) { id = Standin::FoundGuild(ann, "Larks").Id(); });
    return id;
  }
  void SeeHome(Place place = Place::current()) {
    WaitUntil("the home screen reacts", [] { return CurrentScreen() == "Mypage" && CanTap("statusParts"); }, place);
  }
  // The former controller has to be gone first, or SeeHome could be content with the old screen.
  void VisitAgain(Place place = Place::current()) {
    const auto former = BaseController::Instance();
    Controller::MyPage::MyPageController::Reload({});
    WaitUntil("the former screen has gone", [&] { return !former; }, place);
    SeeHome(place);
  }
};

}  // namespace Play
