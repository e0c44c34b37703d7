/*
 * Plays the rules for opening nodes, changing a chosen ability and raising the node limit. Three
 * of the tests work directly on ann's records inside the server's world, where a broken rule shows
 * as an ApiError; the last sends its request through the client's API. Nodes are often pushed into
 * the records instead of opened, which skips the price and the checks and leaves only the rule in
 * question to decide.
 */
#include "game/data/character_board/CharacterBoardMstRecords.h"
#include "game/net/character_board/CharacterBoardApi.h"
#include "standin/card/CharacterBoards.h"
#include "standin/card/Decks.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Net::Http::CharacterBoard::CharacterBoardApi;
using Net::Http::CharacterBoard::ReChooseAbilityRes;

struct CharacterBoards : StandinFixture {
  CharacterBoards() { LogIn(); }
  // The player is dereferenced unchecked, so ann must exist; the constructor's LogIn() comes first
  // for that reason.
  void AsAnn(const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(*world.Find("ann")); });
  }
};

// On Maren's board: the first node, one that offers abilities 121, 141 and 131, a gate and a trial.
constexpr int root = 1101, choice = 1107, gate = 1108, trial = 1109;

TEST_F(CharacterBoards, WhatTheRulesForbidChangesNothing) {
  // Both build an action for the table below and copy node and ability into it, since the
  // parameters are gone by the time it is called.
  const auto open = [](int node, int ability = 0) { return [=](Player& player) { OpenNode(player, node, ability); }; };
  const auto change = [](int node, int ability) { return [=](Player& player) { ChooseAnew(player, node, ability); }; };
  AsAnn([&](Player& player) {
    using Node = Data::CharacterBoard::CharacterBoardNodeMstRecord;
    // The row is rewritten in the master data itself. Its parent 1110 is opened below, so what
    // refuses 1114 is not a closed node before it.
    const Node& seal = *player.world.Master().Find(&Node::characterBoardNodeMstId, 1114);
    const_cast<Node&>(seal) = {.characterBoardNodeMstId = 1114, .parentNodeMstId = 1110, .characterBoardTreeMstId = 11};
    // Changing by the difference sets the total to 49 whatever it was: from 300 it would take 251.
    // That is one short of the price asked at the end.
    ChangeGems(player, 49 - GemsOf(player).Total(), "Test");
    for (const int node : {root, 1102, 1103, 1104, 1105, 1110}) player.All<OpenedNode>().push_back({node});
    const std::tuple<const char*, std::function<void(Player&)>> cases[] = {
        {"There is no such node.", open(77)},
        {"This node is open already.", open(root)},
        {"The node before it is still closed.", open(1112)},
        {"This node is locked.", open(trial)},
        {"This node can't be opened yet.", open(1114)},
        {"This node doesn't have that ability.", open(choice)},
        {"This node doesn't have that ability.", open(choice, 151)},
        {"This node doesn't have that ability.", open(1106, 111)},
        {"You don't have this character.", open(4101)},
        {"There is nothing to choose.", change(choice, 121)},
        {"There is nothing to choose.", change(root, 111)},
        {"There is no such board.", [](Player& player) { BoardInfoOf(player, 99); }},
        {"You don't have this character.", [](Player& player) { RaiseNodeLimit(player, 4); }}};
    // The packed board is compared as a whole after all refusals, so a change to any field of it
    // would show.
    const auto before = Engine::Pack(BoardInfoOf(player, 1));
    const int salt = CountOf(player, 307);
    for (const auto& [reason, act] : cases) {
      // The failure is reached only if the action was not refused. The texts are compared in full,
      // because a refusal for another reason would prove nothing about the rule.
      try {
        act(player);
        ADD_FAILURE() << reason;
      } catch (const ApiError& refusal) {
        EXPECT_STREQ(refusal.what(), reason);
      }
    }
    TakeItem(player, 307, CountOf(player, 307) - 4);  // one too few
    EXPECT_THROW(OpenNode(player, choice, 121), ApiError);
    // Four were left, and 56 more make 60. This equals the first count only if the refused opening
    // took none.
    GiveObject(player, 1, 307, 60 - 4);
    EXPECT_EQ(Engine::Pack(BoardInfoOf(player, 1)), before);
    EXPECT_EQ(CountOf(player, 307), salt);

    OpenNode(player, choice, 121);
    // The total is still 49, so the change is refused and ability 121 stays chosen.
    EXPECT_THROW(ChooseAnew(player, choice, 141), ApiError);  // for 50 crystals
    EXPECT_EQ(BoardInfoOf(player, 1).treeInfoList[0].chooseAbilityList[0].chooseCharacterBoardAbilityMstId, 121);
  });
}

TEST_F(CharacterBoards, BookmarksAreTakenAsLongAsTheyHelp) {
  AsAnn([](Player& player) {
    GiveObject(player, 1, 305, 99);
    const int before = BoardInfoOf(player, 1).openNodeLimitNum;
    RaiseNodeLimit(player, 1);
    EXPECT_GT(BoardInfoOf(player, 1).openNodeLimitNum, before);
    // The loop has no end of its own: the refusal is what ends it. More than 80 left over shows
    // that it came from the limit and not from running out of 305.
    EXPECT_THROW(for (;;) RaiseNodeLimit(player, 1), ApiError);
    EXPECT_GT(CountOf(player, 305), 80);
  });
}

TEST_F(CharacterBoards, OnlyTheTipsOfWhatIsOpenAreToldAndSomeSoulsHelpEverybody) {
  AsAnn([](Player& player) {
    for (const int node : {root, 1102, 1103, 1104}) OpenNode(player, node, 0);
    // Four nodes are open, but 1101 and 1102 have open ones behind them and are left out.
    EXPECT_THAT(BoardInfoOf(player, 1).treeInfoList[0].leafNodeMstIdList, testing::ElementsAre(1103, 1104));
    OpenNode(player, gate, 0);
    OpenNode(player, 1112, 0);
    // Board 1 has 200, while 3 and 2, for which nothing was opened here, still get 100.
    EXPECT_EQ(BoardInfoOf(player, 1).hpBonus, 200);
    EXPECT_EQ(BoardInfoOf(player, 3).hpBonus, 100);
    EXPECT_EQ(BoardBonusOf(player, 2).hpCharacterBonus, 100);
  });
}

// It was booked, and its caller never heard of it when the balance could not be asked for.
TEST_F(CharacterBoards, AChangedSoulIsToldOnceAlsoWithoutABalance) {
  AsAnn([](Player& player) {
    ChangeGems(player, 50, "Test");
    for (const int node : {root, 1102, 1103}) player.All<OpenedNode>().push_back({node});
    // The node is stored with ability 121 as its choice, so there is something to change to 131,
    // and the 50 crystals above cover the price.
    player.All<OpenedNode>().push_back({choice, 121});
  });
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  int told = 0;
  CharacterBoardApi::ReChooseAbility({choice, 131}, [&](const ReChooseAbilityRes& answer) {
    told++;
    EXPECT_EQ(answer.boardInfo.defenceBonus, 40);
  });
  EXPECT_TRUE(StepUntil([&] { return told > 0; }));
  // The first answer ended the wait above. Stepping on until no request is under way gives a
  // second call of the callback time to come, and the count would then be 2.
  StepUntil([] { return !AppMsgPackDataApi::IsBusy(); });
  EXPECT_EQ(told, 1);
}

}  // namespace Standin
