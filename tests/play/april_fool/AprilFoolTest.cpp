/*
 * Walks through the jokes that a button offers on the first of April, with the clock set to that
 * day and chosen jokes marked as unheard on the server. StartInApril does both before it opens the
 * scene, so the first screen already finds them.
 */
#include "standin/player/Guides.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// On the first of April of any year, for a player who has heard all the jokes but these.
struct AprilFoolWalk : PlayFixture {
  void StartInApril(const std::string& scene, std::initializer_list<MiniTutorialType> unheard) {
    OnServer([&](Player& ann) {
      // FlagOf gives a pointer to a member, which picks the joke's flag within the player's
      // record.
      for (const auto type : unheard) Standin::MiniTutorialsOf(ann).*FlagOf(type) = false;
    });
    SetClock({2028, 4, 1, 12});
    Start(scene);
  }
};

TEST_F(AprilFoolWalk, AJokeIsHeardOnceAndLeadsToTheNext) {
  using enum MiniTutorialType;
  StartInApril("ItemList", {AprilFoolItem, AprilFoolTips});
  Tap("aprilFoolButton");
  SeePopup("MiniTutorialPopupParts");
  SeeWords("Your bag is full of holes.");
  while (!CurrentPopup().empty()) PressBack();
  SeeNo("aprilFoolButton");
  // The button could vanish on the client alone, so the server's record is asked as well.
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::MiniTutorialsOf(ann).*FlagOf(AprilFoolItem)); });
}

TEST_F(AprilFoolWalk, MissionsAndMuseumHaveTheirs) {
  const auto hear = [this](const char* scene, MiniTutorialType joke) {
    StartInApril(scene, {joke});
    Tap("aprilFoolButton");
    SeePopup("MiniTutorialPopupParts");
    while (!CurrentPopup().empty()) PressBack();
    SeeThatPlayerCanGoOn();
  };
  // Both calls start the program, so the first one gets a run of its own.
  EarlierRun([&] { hear("MissionTop", MiniTutorialType::AprilFoolMission); });
  hear("MuseumMainStory", MiniTutorialType::AprilFoolMuseum);
}

TEST_F(AprilFoolWalk, WaitsForTheOneBeforeIt) {
  using enum MiniTutorialType;
  // The Option joke is unheard too, but stays hidden as long as the Museum one hasn't been heard.
  StartInApril("Option", {AprilFoolMuseum, AprilFoolOption});
  SeeNo("aprilFoolButton");
}

TEST_F(AprilFoolWalk, AFailedReportIsToldAndTheButtonComesBack) {
  StartInApril("Mypage", {MiniTutorialType::AprilFoolMypage});
  server.faults.Add({.path = "/api/tutorial/finish_mini_tutorial", .errorCode = 10'001});
  Tap("aprilFoolButton");
  Tap("okBtn");
  SeeNoPopup();
  SeeNo("aprilFoolButton");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
