/*
 * Plays the same things again and again and fails when scene objects, textures or allocated bytes
 * grow by more than a twentieth between an early measurement and a late one. One test goes round
 * the footer's screens, a deck, a quest and a guild battle; the other lets automatic quest laps
 * run on. The early measurement comes after some play, so that what is loaded once and then kept
 * doesn't count as growth.
 */
#include <fmt/core.h>
#include <sanitizer/allocator_interface.h>

#include "app/Road.h"
#include "engine/render/TextureCount.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Guides.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {
namespace {

size_t CountObjects(const SceneObject& object) {
  size_t count = 1;
  for (const auto* child : object.Children()) count += CountObjects(*child);
  return count;
}

struct NothingGrows : QuestPartyFixture {
  static constexpr int guildId = 2;

  struct Amounts {
    size_t objects{}, textures{}, bytes{};
  };

  // Ann's guild fights for three minutes each time.
  void JoinGuild() {
    OnServer([](Player& ann) {
      for (auto& slot : ann.world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      Standin::Admit(ann.world, *Standin::FindGuild(ann.world, guildId), ann.account.userId);
      Standin::SetMiniTutorialFlag(ann, MiniTutorialType::GvgTutorial);
    });
  }

  // Ends at the goal or at the road's first failure. A failed ASSERT leaves only this method: the
  // caller goes on, and HasFailure in the test's loop is what stops further rounds.
  void Follow(Road::Goal goal) {
    Road road(goal);
    for (; !road.HasArrived() && road.Failure().empty(); Pass(1)) {
      road.Step();
      while (road.Glide()) Pass(frameLength);
    }
    ASSERT_EQ(road.Failure(), "") << Road::NameOf(goal) << "\n" << Sight::Describe();
  }
  void GoHome() {
    for (Road out; CurrentScreen() != "Mypage" && out.Failure().empty(); Pass(1)) {
      if (CanTap("footerButtonViewList#0"))
        Tap("footerButtonViewList#0");
      else
        out.Step();
    }
    SeeScreen("Mypage");
  }

  void LookAround() {
    constexpr const char* screens[] = {"Mypage", "QuestMenu", "DeckTop", "MergeMenu", "GachaAnimation", "MainMenu"};
    // The index serves both for the footer button and for the name of its screen, so the array
    // must keep the order of the buttons. Home, at 0, is left for the end.
    for (size_t i = 1; i < std::size(screens); i++) {
      Tap("footerButtonViewList#" + std::to_string(i));
      SeeScreen(screens[i]);
    }
    Tap("footerChatButton");
    SeePopup("NormalChatTopPopup");
    PressBack();
    GoHome();
  }
  // The list of decks, one of them with a choice of its cards, and home again.
  void EditDeck() {
    Tap("footerButtonViewList#2");
    Tap("deckListScrollView#0/deckEditButton");
    Tap("mainRecommendButton");
    Tap("deckRecommendStrongestView/buttons0");
    Tap("okButton");
    Tap("okBtn");
    Tap("grids0#0");
    WaitUntil("a choice of cards", [] { return CurrentScreen().ends_with("CardSelection"); });
    PressBack();
    SeeScreen("DeckDetail");
    GoHome();
  }
  void PlayQuest() {
    OnServer([](Player& ann) { UserDataOf(ann).stamina = 100; });
    Follow(Road::Goal::Quest);
    LeaveResult();
    GoHome();
  }
  void FightForGuild() {
    DateTime start;
    server.Run([&](World& world) { start = Standin::NextMatchOf(world, guildId).startTime; });
    // One minute into the three that JoinGuild leaves each battle, so that it is running when the
    // road sets out.
    SetClock(start.AddMinutes(1));
    Follow(Road::Goal::Battle);
    GoHome();
  }

  Amounts PlayRound() {
    LookAround();
    EditDeck();
    PlayQuest();
    FightForGuild();
    Pass(10);
    return Measure();
  }

  // From the start of one automatic lap's battle to that of the next.
  Amounts PlayLaps(int count) {
    for (int lap = 0; lap < count; lap++) {
      // Put back before each lap, so that the laps neither use up the stamina nor add up exp.
      OnServer([](Player& ann) {
        UserDataOf(ann).stamina = 100;
        UserDataOf(ann).exp = 0;
      });
      WinBattleOnScreen();
      SeeFighting();
    }
    return Measure();
  }

  Amounts Measure() {
    // The list of requests lies in this process's memory and lengthens with play, so it is emptied
    // before the bytes are read.
    server.requests.Clear();
    Amounts amounts{.textures = static_cast<size_t>(CountTextures()),
                    .bytes = __sanitizer_get_current_allocated_bytes()};
    SceneObject::ForEachRoot([&](SceneObject& root) {
      amounts.objects += CountObjects(root);
      return true;
    });
    fmt::print("{} objects, {} textures, {} KiB\n", amounts.objects, amounts.textures, amounts.bytes / 1024);
    return amounts;
  }

  static void ExpectNoGrowth(const Amounts& early, const Amounts& late) {
    EXPECT_LE(late.objects, early.objects * 1.05);
    EXPECT_LE(late.textures, early.textures * 1.05);
    EXPECT_LE(late.bytes, early.bytes * 1.05);
  }
};

}  // namespace

// All screens of the footer, a deck, a quest and a battle of the guild. ./test --long plays twenty rounds. The memory
// is the stand-in's too.
TEST_F(NothingGrows, FromRoundToRound) {
  const char* rounds = std::getenv("ROUNDS");
  frameLength = 0.2;
  JoinGuild();
  Start();
  PlayRound();
  const Amounts second = PlayRound();
  Amounts last;
  // Without ROUNDS this runs once, for round 2, and the third round is compared with the second;
  // with ROUNDS=20 it is the twentieth.
  for (int round = 2; round < (rounds ? std::atoi(rounds) : 3) && !HasFailure(); round++) last = PlayRound();
  ExpectNoGrowth(second, last);
}

// ./test --long compares 50 laps with 5.
TEST_F(NothingGrows, OverAutomaticLaps) {
  const bool isLong = std::getenv("ROUNDS");
  frameLength = 0.2;
  OnServer([](Player& ann) { SetCleared(ann, {1, 2}, true); });
  OpenStandBy(1);
  Tap("questAutoLapButton");
  Tap("startOnButton");
  const Amounts early = PlayLaps(isLong ? 5 : 2);
  // These laps continue from the early ones: 5 and 45 more make 50, or 2 and 2 more make 4.
  ExpectNoGrowth(early, PlayLaps(isLong ? 45 : 2));
}

}  // namespace Play
