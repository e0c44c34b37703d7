// The way from home through quests and back to their list, by taps alone: nothing is arranged on the server.
#include "framework/common/KorvoCoroutine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/common/Mapped.h"
#include "game/model/item/ItemDataModel.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {
namespace {

struct QuestCircle : QuestPartyFixture {
  QuestCircle() { frameLength = 0.2; }

  void OpenStages() {
    for (const char* button :
         {"footerButtonViewList#1", "storyQuestButton", "columns#0/questAreaButtonList#0/questAreaOpenButton"})
      Tap(button);
    SeeScreen("QuestStageMenu");
  }
  // Plays the cards as they come, and taps through whoever has something to say.
  void TapThrough(const std::string& scene) {
    SeeScreen(scene);
    // Each round lets a second pass and taps whichever of the three buttons can be tapped. After
    // 400 rounds it gives up without a word, so the caller's next look at the screen is what
    // fails.
    for (int second = 0; second < 400 && CurrentScreen() == scene; second++, Pass(1))
      for (const char* button : {"skipButton", "deckCardGroup#0", "supplyCardButton"})
        if (CanTap(button)) TapAndGoOn(button);
  }
  void ReadAndFight() {
    TapThrough("Scenario");
    TapThrough("QuestBattleController");
  }
  // Counts each card as one and each item by its number, so 3 cards with 5 and 2 of two items make
  // 10.
  int CountBelongings() {
    int count = static_cast<int>(FromServer(Standin::CardsOf).size());
    for (const auto& item : FromServer(Standin::ItemsOf)) count += item.num;
    return count;
  }
  static Routine LoadCards() { co_await CardModelRepository::GetCardModelList(); }
  void ExpectDeviceToAgreeWithServer() {
    const auto user = UserModelRepository::GetOwn();
    const auto kept = FromServer(UserDataOf);
    EXPECT_EQ(std::tuple(user->level, user->exp, user->money), std::tuple(kept.level, kept.exp, kept.money));
    EXPECT_EQ(user->Stamina(), FromServer(Standin::StaminaOf));
    // The local card table is read only after this load is through, so that it isn't compared half
    // filled.
    const auto loading = Korvo::KorvoCoroutine::Process(LoadCards());
    WaitUntil("the cards", [&] { return !loading.IsRunning(); });
    EXPECT_EQ(Rdb::Instance().GetDataSync<Data::Card::CardDataRecord>().size(), FromServer(Standin::CardsOf).size());
    const auto held = Rdb::Instance().GetDataSync<Data::Item::ItemDataRecord>();
    // Goes by the server's items: one that the device lacks fails in value(), one that only the
    // device has is not noticed.
    for (const auto& item : FromServer(Standin::ItemsOf))
      EXPECT_EQ(FirstWith(held, &Data::Item::ItemDataRecord::itemMstId, item.itemMstId).value().num, item.num);
  }
};

TEST_F(QuestCircle, AWonStageOpensTheNextAndItsGainsOutlastARestart) {
  const auto before = FromServer(UserDataOf);
  const int belongings = CountBelongings();
  EarlierRun([&] {
    Start();
    OpenStages();
    EXPECT_FALSE(CanTap("scroller#1/questSelectStageButton"));
    Tap("scroller#0/questSelectStageButton");
    Tap("startOnButton");
    TapThrough("Scenario");
    // The stamina is taken by the time the story ends, before the battle is fought.
    EXPECT_EQ(FromServer(Standin::StaminaOf), before.stamina - 5);
    TapThrough("QuestBattleController");
    ReadFirstPage();
    LeaveResult();
    SeeScreen("QuestStageMenu");
    ExpectDeviceToAgreeWithServer();
    Tap("scroller#1/questSelectStageButton");
    SeeScreen("QuestUnitStandBy");
  });
  EXPECT_EQ(FromServer(UserDataOf).exp, before.exp + 20);
  EXPECT_GE(FromServer(UserDataOf).money, before.money + 300);
  EXPECT_GT(CountBelongings(), belongings);

  // The run before has ended, so the open second stage and the gains must now come from what was
  // stored.
  Start();
  OpenStages();
  Tap("scroller#1/questSelectStageButton");
  See("startOnButton");
  ExpectDeviceToAgreeWithServer();
  Tap("startOnButton");
  ReadAndFight();
  // The condition also acts: it closes a clear bonus whenever one can be closed, so that the wait
  // for the rank isn't held up by it.
  WaitUntil("the new rank", [&] {
    if (CanTap("effectQuestResultItemClearBouns/closeButton")) TapAndGoOn("closeButton");
    return IsShown("userRank");
  });
  ReadFirstPage();

  // This leads into the third stage directly, without the stage list or the stand-by, so
  // startOnButton is not tapped again.
  Tap("nextQuestButton");
  ReadAndFight();
  TapThrough("Scenario");  // the third stage has a story after its battle
  ReadFirstPage();
  LeaveResult();
  ExpectDeviceToAgreeWithServer();
  EXPECT_TRUE(FromServer([](Player& ann) { return IsAreaCleared(ann, 1); }));
}

}  // namespace
}  // namespace Play
