#include <gmock/gmock.h>

#include "tests/play/gvg_battle/GuildFight.h"

namespace Play {

using Data::GvgBattle::StatusType;

struct GuildHandWalk : GuildFight {
  static std::vector<int> RowIds() {
    std::vector<int> ids;
    for (const auto& card : Row()) ids.push_back(card->cardDataId);
    return ids;
  }
  std::vector<int> ServersHand() {
    std::vector<int> ids;
    OnBattle([&](auto&, Server::Fighter& own) {
      for (const auto& card : own.cards)
        if (card.Is(StatusType::Active)) ids.push_back(card.cardDataId);
    });
    return ids;
  }
  void SeeServersHand(Place place = Place::current()) {
    WaitUntil(
        "the hand is the server's", [&] { return std::ranges::is_permutation(RowIds(), ServersHand()); }, place);
  }
  void EmptyHand() {
    while (!Row().empty()) {
      SetSp(600);
      TapAndGoOn("deckCardGroup#0");
      Pass(5);
      SeeServersHand();
    }
  }
};

TEST_F(GuildHandWalk, AnEmptyHandIsFilledForSp) {
  Fight();
  Shot("hand");
  TapAndGoOn("deckCardGroup#0");
  Pass(0.25);
  Shot("used");
  Pass(1.2);
  Shot("closed up");
  EmptyHand();
  See("supplyCardButton");
  SetSp(0);
  EXPECT_FALSE(CanTap("supplyCardButton"));
  Shot("no SP");
  SetSp(600);
  Tap("supplyCardButton");
  SeeServersHand();
  EXPECT_GE(Row().size(), 5u);
  SeeNo("supplyCardButton");
}

// The stage and the push both tell of the computer's skills, each once for everybody whom it reaches.
TEST_F(GuildHandWalk, TheHandFollowsTheComputer) {
  Fight();
  Tap("autoPlayButtonBaseMenu");
  See("autoModeMaskSkill");
  for (int round = 0; round < 3; round++) {
    SetSp(600);
    Pass(18);
    OnBattle([](Server::Battle& battle, Server::Fighter& own) { own.nextAction = battle.now.AddSeconds(10); });
    Pass(9);
    SeeServersHand();
  }
  Shot("automatic play");
  Tap("autoPlayButtonBaseMenu");
  SeeNo("autoModeMaskSkill");
  SeeServersHand();
  const auto ids = RowIds();
  Pass(12);
  EXPECT_EQ(RowIds(), ids);
}

TEST_F(GuildHandWalk, AnArtIsCalledOnce) {
  Fight();
  SetSp(600);
  Tap("openArtTab");
  Shot("arts");
  Tap("artButtonGroup#0");
  SeePopup("ConfirmArtPopup");
  Shot("question");
  Tap("prepareButton");
  SeeNoPopup();
  See("ownArtTimer");
  Shot("called");
  Tap("ownArtTimer/guildButton");
  SeePopup("UsedSummonDetailPopup");
  SeeWords("Summoned by");
  Shot("what has been called");
  PressBack();
  Tap("openArtTab");
  Tap("artButtonGroup#0");
  SeeWords("already");
  Shot("called before");
  PressBack();
  SeeNoPopup();
  See("cutinSummonContainer/artSkillName");
  Pass(0.8);
  Shot("nightmare");
}

TEST_F(GuildHandWalk, WithoutAnAnswerThePlayerCanGoOn) {
  FailEachCall(
      [this] {
        Fight();
        EmptyHand();
        SetSp(600);
        Tap("supplyCardButton");
        Tap("openArtTab");
        Tap("autoPlayButtonBaseMenu");
      },
      "/api/gvg/*");
}

}  // namespace Play
