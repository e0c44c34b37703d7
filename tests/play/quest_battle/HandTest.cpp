#include <gmock/gmock.h>

#include "game/manager/quest_battle/QuestBattleUiManager.h"
#include "game/manager/quest_battle/RaidBossSkin.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using Manager::QuestBattle::QuestBattleHand;

struct BattleHand : BattleFixture {
  void StartStill(int stageId = 1, const std::string& scene = "QuestBattleController") {
    StartBattle(stageId, scene);
    HoldComputer();
    OnBattle([](Battle& battle) {
      for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 1'000'000;
    });
    WaitUntil("a card that can be used", [] { return !Hand().empty() && Hand().back()->coolTime <= 0; });
  }
  void SetSp(int sp) {
    OnBattle([sp](Battle& battle) { battle.party[0].questSp = sp; });
    Pass(2);
  }
  static std::vector<QuestBattleHand::Card> Hand() { return SceneObject::FindFirst<QuestBattleHand>()->Cards(); }
  static std::vector<int> HandIds() {
    std::vector<int> ids;
    for (const auto& card : Hand()) ids.push_back(card->cardDataId);
    return ids;
  }
  size_t Sent(const std::string& command) const { return server.requests.All("*/" + command).size(); }
  void PlayFirstCard() {
    TapAndGoOn("deckCardGroup#0");
    Pass(4.5);
  }
};

TEST_F(BattleHand, AUsedCardLeavesAndTheOthersWaitForItsAction) {
  StartStill();
  const auto before = HandIds();
  Shot("hand");
  TapAndGoOn("deckCardGroup#0");
  Pass(0.3);
  Shot("card leaves");
  Pass(0.9);
  Shot("next rises");
  TapAndGoOn("deckCardGroup#0");
  Pass(3.5);
  EXPECT_EQ(Sent("skill_exec_player"), 1u);
  EXPECT_EQ(HandIds().front(), before[1]);
  EXPECT_THAT(HandIds(), testing::Not(testing::Contains(before[0])));
  PlayFirstCard();
  EXPECT_EQ(Sent("skill_exec_player"), 2u);
}

TEST_F(BattleHand, ALongPressExplainsACardAndOneThatCostsTooMuchIsOff) {
  StartStill();
  bool wasExplained = false;
  Screen()->Invoke("Look", 1.2f, [&] { wasExplained = IsShown("skillDescription"); });
  Hold("deckCardGroup#1", 1.5);
  EXPECT_TRUE(wasExplained);
  SetSp(0);
  EXPECT_FALSE(CanTap("deckCardGroup#1"));
  Shot("no SP");
  SetSp(100);
  EXPECT_TRUE(CanTap("deckCardGroup#1"));
  EXPECT_EQ(Sent("skill_exec_player"), 0u);
}

TEST_F(BattleHand, AnEmptyHandIsReloadedByATapOrOnceByTheComputer) {
  StartStill();
  const auto empty = [&] {
    while (!Hand().empty()) SetSp(150), PlayFirstCard();
    See("supplyCardButton");
  };
  empty();
  Shot("empty");
  Tap("supplyCardButton");
  WaitUntil("new cards", [] { return !Hand().empty(); });
  Pass(3);
  empty();
  Tap("autoPlayButton");
  WaitUntil("new cards", [] { return !Hand().empty(); });
  EXPECT_EQ(Sent("reload_deck"), 2u);
}

TEST_F(BattleHand, TheAttackButtonIsFreeAgainAfterItsAction) {
  StartStill();
  for (const double pause : {1.0, 3.5, 1.0}) TapAndGoOn("normalCardButton"), Pass(pause);
  EXPECT_EQ(Sent("attack_player*"), 2u);
}

TEST_F(BattleHand, AnArtIsSummonedOnce) {
  StartStill();
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  Tap("prepareButton");
  WaitUntil("the hand", [] { return !Screen()->uiManager->IsArtWindowOpend(); });
  Pass(1);
  Tap("ownArtTimer/button");
  See("affectReady");
  Tap("closeButton");
  See("cutinSummonContainer/artSkillName");
  Pass(1);
  Shot("cut-in");
  Pass(3);
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeeText("isUsedReason", "You have already used a Summon Skill");
  Tap("CloseButton");
  SeeNo("artButtonSelected");
}

TEST_F(BattleHand, WithoutItsDeckTheBattleLeadsToTheTitle) {
  server.faults.Add({.path = "*/get_current_deck_data", .errorCode = 10001});
  OpenBattle(1);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("Login");
  EXPECT_EQ(Sent("wave_start"), 0u);
}

TEST_F(BattleHand, ALethalArtMarksTheCardsThatBlockItUntilItStrikes) {
  patience = 120;
  StartStill(9901, "GveBattleController");
  See("lethal_weapon_start_effect_0001");
  See("ultimateCountSkill");
  Pass(1);
  Shot("charge");
  See("lethal_weapon_attack_effect_0001");
  Pass(0.8);
  Shot("strike");
  SeeNo("ultimateCountSkill");
  SeeNo("lethal_weapon_start_effect_0001");
  SeeNo("planeFocusInvalid");
}

TEST(RaidBossSkinTest, IsNamedAfterTheLostPartsInAnyOrder) {
  EXPECT_EQ(Manager::QuestBattle::RaidBossSkin::Name({}), "Full");
  EXPECT_EQ(Manager::QuestBattle::RaidBossSkin::Name({"R", "L"}), "LR");
}

}  // namespace Play
