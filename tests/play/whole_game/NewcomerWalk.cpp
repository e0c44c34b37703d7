/*
 * Carries out what a new player does, by taps on the screen, as steps from which the long tests
 * build their days. GoOn is the common ground: it clears away talks, popups and effects, so the
 * other steps call it after nearly everything that may open one. Most steps begin at a footer
 * button, which therefore has to be within reach. The client's model tells what she sees of her
 * purse; the server's world is asked for her deck and for cleared stages.
 */
#include "tests/play/whole_game/NewcomerWalk.h"

#include <fmt/format.h>

#include "engine/core/Time.h"
#include "game/model/user/UserModel.h"
#include "game/view/card/CardView.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/quest/Quests.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/BannerButton.h"

namespace Play {

void NewcomerWalk::SetUp() {
  // The skip leaves SetUp at once, so the settings below are touched only in a long run.
  if (!std::getenv("LONG_TESTS")) GTEST_SKIP() << "takes minutes";
  server.Run([](World& world) {
    // The first run goes back to its default settings, and guides, greetings and guild life are
    // turned on, so that she meets them all.
    world.config.One<Standin::FirstRunSettings>() = {};
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false;
    world.config.One<Standin::GreetingSettings>().isOn = true;
    world.config.One<Standin::GuildLifeSettings>().isOn = true;
  });
}

// "<color=#B42F00FF>23,100</color>" is 23100.
static int NumberIn(std::string words) {
  // Without a tag nothing is cut off in front. The closing tag may stay, because atoi stops at the
  // first character that is no digit; words without a number give 0.
  words.erase(0, words.starts_with('<') ? words.find('>') + 1 : 0);
  std::erase(words, ',');
  return std::atoi(words.c_str());
}

// Comes from the client's model, so it needs a user who is already loaded. The lambdas below use
// it to find the same player on the server.
int NewcomerWalk::OwnId() { return UserModelRepository::GetOwn()->userId; }

void NewcomerWalk::Tell(const std::string& what) {
  const auto user = UserModelRepository::GetOwn();
  fmt::print("{:3.0f} min  {}: rank {}, power {}, {} AP, {} gold, {} crystals\n", Time::UnscaledNow() / 60, what,
             user->level, user->currentTotalPower, user->Stamina(), user->money, UserModel::Coin());
  // Flushed at once, so that the progress of a long test can be followed while it runs.
  std::fflush(stdout);
  Shot(what);
}

// Taps whatever leads on until four looks in a row find nothing. One quiet look isn't enough, as
// the next window may still be on its way.
void NewcomerWalk::GoOn() {
  // The order is a ranking: if several can be touched, the earliest here wins, so the second
  // answer goes before the first. The slash makes the whole last name count; the final entry has
  // none and also fits longer names.
  constexpr const char* ways[] = {"/BButton",
                                  "/redButtonB",
                                  "/buttonA",
                                  "/answer2BalloonView",
                                  "/answer1BalloonView",
                                  "/tapArea",
                                  "/navigatorNextTalkButton",
                                  "/skipButton",
                                  "/okBtn",
                                  "/closeButton",
                                  "/scenarioSceneSkipButton",
                                  "/effectMaskImage",
                                  "/okButton",
                                  "EffectCloseButton"};
  constexpr int longestTalk = 100;
  for (int calm = 0, taps = 0; calm < 4; taps++) {
    // Quiet looks count towards the hundred as well. The description of the screen goes into the
    // error, to show where it was stuck.
    if (taps == longestTalk) throw std::runtime_error("This doesn't end:\n" + Sight::Describe());
    Pass(1);
    std::string found;
    for (const char* way : ways)
      for (const std::string& path : Sight::Touchable())
        if (found.empty() && path.ends_with(way)) found = path;
    // Anything found starts the count again, even if it can't be tapped yet; then the next round
    // tries it once more.
    calm = found.empty() ? calm + 1 : 0;
    if (!found.empty() && CanTap(found)) Tap(found);
  }
}

void NewcomerWalk::PlayTo(Road::Goal goal) {
  Follow(goal);
  GoOn();
}

void NewcomerWalk::GoHome() {
  Tap("footerButtonViewList#0");
  SeeScreen("Mypage");
  GoOn();
}

void NewcomerWalk::TakePresents() {
  if (!CanTap("presentboxButton")) return;  // it is hidden while there is nothing
  Tap("presentboxButton");
  Tap("receiveAllButton");
  GoOn();
  constexpr const char* leaveTheRest = "PresentAllReceivePopupParts/transitionCancelButton";
  // GoOn doesn't know this button, so it has to be tapped by its path.
  if (CanTap(leaveTheRest)) Tap(leaveTheRest);  // the slots are full
}

// Dresses the main deck and then the sub deck. It ends on the deck's screens, so who needs the
// home page calls GoHome afterwards.
void NewcomerWalk::WearWhatIsRecommended() {
  Tap("footerButtonViewList#2");
  Tap("deckEditButton");
  GoOn();
  Tap("mainRecommendButton");
  Tap("deckRecommendStrongestView/buttons0");
  Tap("DeckRecommendedSettingPopUpParts/okButton");
  GoOn();
  Tap("subDeckChangeButton");
  GoOn();
  Tap("subRecommendButton");
  GoOn();
}

// Picks a weapon from the quest deck on the server, looks for the same card in the client's list
// and improves it with as many whetstones as count chooses and the gold allows. It ends at home,
// also when there is nothing to spend.
void NewcomerWalk::Sharpen(const std::string& count) {
  int best = 0;
  server.Run([&](World& world) {
    Player& me = *world.Find(OwnId());
    const auto weapons =
        Standin::ReadDeck(me, Standin::QuestDeckOf(me).deckDataId).SlotsOf(Standin::DeckSlotType::MainWeapon);
    // The rarest that is still easy to improve.
    const auto worth = [](const auto& slot) {
      // Below half of its highest level a weapon counts by rarity, otherwise as 0: level 20 of 50
      // counts, 25 of 50 doesn't. If all are 0, the first is taken, so the deck needs at least one
      // main weapon.
      return slot.card.level * 2 < slot.card.maxLevel ? slot.master->rarity : 0;
    };
    best = std::ranges::max(weapons, {}, worth).card.cardDataId;
  });
  Tap("footerButtonViewList#3");
  GoOn();
  Tap("cardMergeButton");
  GoOn();
  // The way may lead straight to the merging of a card chosen before; the list to search is then
  // behind this button.
  if (CurrentScreen() == "CardMerge") Tap("baseChangeButton");
  constexpr int columns = 5;
  // The list has rows of five, so place 7 is the third tile of the second row:
  // scroller#1/cardPartsTileList#2.
  const auto tile = [](int place) {
    return fmt::format("scroller#{}/cardPartsTileList#{}", place / columns, place % columns);
  };
  int place = 0;
  while (CanTap(tile(place)) && Sight::Find(tile(place))->GetComponent<CardView>()->CardDataId() != best) place++;
  Tap(tile(place));
  Tap("material/materialPartsViewList#0/cardView");
  GoOn();
  constexpr const char* whetstones = "materialPartsViewList#0/materialItemView";
  if (!CanTap(whetstones)) return GoHome();
  Tap(whetstones);
  Tap(count);
  // Read from the popup each time, so it follows the taps on minus that lower the amount until her
  // gold is enough.
  const auto price = [&] { return NumberIn(TextOf("MaterialItemSelectPopup/costMoneyValue")); };
  while (price() > UserModelRepository::GetOwn()->money && CanTap("minusButton")) Tap("minusButton");
  // A price of 0 means that no amount is left to pay for, so she cancels.
  if (price() == 0) {
    Tap("cancelButton");
    return GoHome();
  }
  Tap("saleButton");
  if (!CanTap("cardMergeButton")) Tap("confirmOffButton");
  Tap("cardMergeButton");
  if (CurrentScreen() == "CardMerge") Tap("executeButton");
  GoOn();
  GoHome();
}

void NewcomerWalk::TakeMissions() {
  Tap("missionButton");
  GoOn();
  for (const char* tab :
       {"missionTabViews#0/missionTabOff", "missionTabViews#1/missionTabOff", "missionTabViews#2/missionTabOff"}) {
    // A tab that can't be tapped is passed over, but its missions are still received if the button
    // is there.
    if (CanTap(tab)) Tap(tab);
    if (CanTap("allReceiveButton")) Tap("allReceiveButton");
    GoOn();
  }
  GoHome();
}

void NewcomerWalk::DrawOfTheDay() {
  constexpr int catDoor = 5, lostAndFound = 47, behindTheSnow = 49, hallOfDoors = 1, elevenDoors = 500;
  // Each round starts from the footer, because a draw or a banner leaves her on another screen.
  for (const int banner : {catDoor, lostAndFound, behindTheSnow, hallOfDoors}) {
    Tap("footerButtonViewList#4");
    GoOn();
    if (CanTap("returnButton")) Tap("returnButton");
    const std::string path = BannerButton(banner);
    if (!CanTap(path)) continue;
    Tap(path);
    GoOn();
    // Either a free draw is offered or the loop button speaks of a single draw; its other texts
    // don't count as free.
    const bool isFree = CanTap("gachaFreeButtonView/button") ||
                        (CanTap("gachaLoopButtonView/button") && TextOf("gachaLoopButtonView").starts_with("1 Draw"));
    // Only this banner may cost crystals, and only from 500 on. With fewer it is treated like the
    // others and drawn only if free.
    if (banner == hallOfDoors && UserModel::Coin() >= elevenDoors) {
      Tap("gachaTenTimesButtonView/button");
      Tap("okButton");
    } else if (!isFree) {
      continue;
    }
    PlayTo(Road::Goal::Draw);
  }
  GoHome();
}

void NewcomerWalk::Fight(bool beginsAuto) {
  // Some events have a screen of their own for it.
  const auto isFighting = [] { return CurrentScreen().ends_with("QuestBattleController"); };
  Tap("startOnButton");
  // Talks before the battle are cleared until its screen appears, in at most 60 rounds; the wait
  // below then fails if it never came.
  for (int talks = 0; !isFighting() && talks < 60; talks++) GoOn();
  WaitUntil("a battle", isFighting);
  if (beginsAuto) Tap("autoPlayButton");
  // Gives the battle at most 600 looks. Whether it was won isn't told here; callers ask IsCleared.
  for (int second = 0; isFighting() && second < 600; second++) Pass(1);
  GoOn();
  if (!CanTap("footerButtonViewList#1")) GoOn();  // a new rank is told after the gauge has filled
}

void NewcomerWalk::FightFor(const StoryStage& stage) {
  const int endOfFirstArc = std::rbegin(theLongestNight)->questStageMstId;
  Tap("footerButtonViewList#1");
  GoOn();
  // Once the last stage of the first arc is cleared, the way leads through the library, where the
  // arc is chosen first.
  if (IsCleared(endOfFirstArc)) {  // where the story goes on in others
    Tap("libraryButton");
    GoOn();
    Tap(fmt::format("questLibraryMenuPartsList#{}", stage.arc));
  } else {
    Tap("storyQuestButton");
  }
  GoOn();
  Tap(fmt::format("columns#{}/questAreaButtonList#{}/questAreaOpenButton", stage.column, stage.chapter));
  GoOn();
  Tap(fmt::format("scroller#{}/questSelectStageButton", stage.row));
  GoOn();
  // Only stage 2 turns on automatic play, so a second try at that stage taps the button again.
  Fight(stage.questStageMstId == 2);
}

void NewcomerWalk::FightInEvent(int questAreaMstId, const std::string& stage) {
  Tap("footerButtonViewList#1");
  GoOn();
  Tap("questMenuEventButton");
  GoOn();
  // The way to the event's area is a named step, such as "event 61"; from there the given path
  // leads to the stage.
  Do(fmt::format("event {}", questAreaMstId));
  GoOn();
  Tap(stage);
  GoOn();
  Fight();
  if (CanTap("backgroundImage")) Tap("backgroundImage");  // somebody speaks on the board
  GoOn();
}

// Asks the server's records and not the screen, so it holds wherever she is at the moment.
bool NewcomerWalk::IsCleared(int questStageMstId) {
  bool is = false;
  server.Run([&](World& world) { is = Standin::IsStageCleared(*world.Find(OwnId()), questStageMstId); });
  return is;
}

}  // namespace Play
