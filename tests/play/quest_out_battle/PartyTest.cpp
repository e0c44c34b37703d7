#include <filesystem>

#include "common/data/Rdb.h"
#include "engine/device/DataFolders.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/model/quest_out_battle/party/QuestPartyModels.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/Relations.h"
#include "standin/server/ApiError.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

using namespace Standin;
using Api = QuestOutBattleApi;

struct PartyWalk : QuestPartyFixture {
  int IdOf(const std::string& who) {
    int userId = 0;
    OnServer(who, [&](Player& player) { userId = player.account.userId; });
    return userId;
  }

  // Friendship takes a follow from each side, made on the follower's own account. Both accounts
  // must exist by then: bob's comes from his earlier run or from AddPlayer.
  void BecomeFriends() {
    const int annId = IdOf("ann"), bobId = IdOf("bob");
    OnServer("ann", [&](Player& ann) { Follow(ann, bobId); });
    OnServer("bob", [&](Player& bob) { Follow(bob, annId); });
  }

  // On his own device, which then leaves the battle open.
  void BobOpensABattle(int stageId = 1) {
    EarlierRunOf("bob", [&] {
      OpenStandBy(stageId);
      StartQuest();
      SeeFighting();
      HoldComputer();
    });
  }

  auto BattlesOn(QuestJoinStatus list) {
    return CallAs<GetUnitQuestListRes>("ann", Api::GetUnitQuestList.url, GetUnitQuestListReq{static_cast<int>(list)})
        .unitQuestStageList;
  }

  UserQuestDataRecord Settings() {
    return FromServer([](Player& ann) { return ann.One<UserQuestDataRecord>(); });
  }
};

TEST_F(PartyWalk, AFriendsBattleIsJoinedAndBringsMedals) {
  BobOpensABattle();
  BecomeFriends();
  OnServer([](Player& ann) { MainDeckOf(ann).multipleCharacterMstId = 8; });
  Start("QuestUnitTop");
  // Gives stage 1 a story whose voices need cv_story. The file is absent here and present once the
  // battle is reached, so the sheet is fetched on the way although the guest sees no story.
  Rdb::Instance().RegistrationDataAtLocalDB(std::vector<Data::Mst::QuestBossStoryMstRecord>{
      {.questBossStoryMstId = 900, .questStageMstId = 1, .voiceQueueSheet = "cv_story"}});
  const std::string voices = DataFolders::Path(DataFolder::Files) + "/vuz/cv_story.acb";
  EXPECT_FALSE(std::filesystem::exists(voices));
  // The rows are copied so that they can be changed, and all areas get the flag, whichever of them
  // stage 1 belongs to. Together with the deck's other look it makes startOnButton ask before it
  // joins.
  const auto known = Rdb::Instance().GetDataSync<Data::Mst::VarekQuestAreaMstRecord>();
  std::vector<Data::Mst::VarekQuestAreaMstRecord> areas(known.begin(), known.end());
  for (auto& area : areas) area.disableMultipleCharacter = true;
  Rdb::Instance().StoreTable(AnyRows::Of(std::move(areas)), true);
  See("tabButtons#1/bellIcon");
  Tap("tabButtons#2");
  SeeWords("There is no guild member to go with.");
  Tap("tabButtons#1");
  Tap("questJoinStageSelectButton");
  See("cautionStatementTextContents");
  Tap("startOnButton");
  TapAndGoOn("okBtn");  // the deck's other look doesn't count there
  SeeNoPopup();
  // The expectation is checked on each poll: until the battle screen comes, startOnButton must not
  // take another tap, which could ask to join twice.
  WaitUntil("the battle", [] {
    EXPECT_FALSE(CanTap("startOnButton"));
    return CurrentScreen() == "QuestBattleController";  // a guest sees no story
  });
  EXPECT_TRUE(std::filesystem::exists(voices));
  WinBattleOnScreen();
  ReadFirstPage();
  SeeNo("nextQuestButton");
  Tap("okButton");
  Tap("okButton");
  SeeText("questUnitUserList#0/relationshipIcons", "Friend");
  SeeWords("Friend medals earned: 5");
  Tap("okButton");
  SeeScreen("QuestUnitTop");
  SeeWords("There is no friend to go with.");
  PressBack();
  SeeScreen("QuestMenu");
  // A win as a guest leaves the first reward of stage 1 still to be earned.
  EXPECT_FALSE(FromServer([](Player& ann) { return ProgressOf(ann, 1).HasGotFirstReward(); }));
}

TEST_F(PartyWalk, AFriendsBattleBehindALockedStageIsOnlyLookedAt) {
  AddPlayer("bob");
  // Only bob has won stage 1, so stage 2 is open to him and locked for ann. The first tab leaves
  // such a battle out; the friends' tab shows it, but without a way in.
  OnServer("bob", [](Player& bob) { SetCleared(bob, {1}); });
  BobOpensABattle(2);
  BecomeFriends();
  Start("QuestUnitTop");
  SeeWords("There is nobody to go with.");
  Tap("tabButtons#1");
  SeeText("friendListNotExpText", "Locked");
  Shot("locked");
  EXPECT_FALSE(CanTap("questJoinStageSelectButton"));
}

TEST_F(PartyWalk, ABattleThatEndsBeforeTheJoinLeadsBackToTheList) {
  BobOpensABattle();
  Start("QuestUnitTop");
  Tap("questJoinStageSelectButton");
  See("startOnButton");
  const int stamina = FromServer(StaminaOf);
  // Bob gives up when ann already has the start button before her, so her device learns of it from
  // the refused join. Her stamina was read just before and must come out unchanged.
  OnServer("bob", RetireFromBattle);
  Tap("startOnButton");
  Tap("okBtn");
  SeeScreen("QuestUnitTop");
  SeeWords("There is nobody to go with.");
  EXPECT_EQ(FromServer(StaminaOf), stamina);
  PressBack();
  SeeScreen("QuestMenu");  // not the stand-by of that battle
}

TEST_F(PartyWalk, ABattleForChosenFriendsIsListedOnlyForThem) {
  AddPlayer("bob");
  BecomeFriends();
  constexpr int chosenOnly = static_cast<int>(QuestJoinStatus::SpecificFriend);
  // No friend is named yet, so even ann finds nothing. The second request adds her id while the
  // battle is running, which is enough to list it for her, though not among the battles for
  // anyone.
  CallAs<SetUnitInfoRes>("bob", Api::SetUnitInfo.url, SetUnitInfoReq{chosenOnly, 9001});
  BobOpensABattle();
  EXPECT_EQ(BattlesOn(QuestJoinStatus::Friend).size(), 0);
  CallAs<SetUnitInfoRes>("bob", Api::SetUnitInfo.url, SetUnitInfoReq{chosenOnly, 9001, IdOf("ann")});
  EXPECT_EQ(BattlesOn(QuestJoinStatus::Friend).size(), 1);
  EXPECT_EQ(BattlesOn(QuestJoinStatus::Anyone).size(), 0);
}

// It stood there without a name.
TEST_F(PartyWalk, ABattleWhoseHostGaveUpIsListedWithHisName) {
  for (const char* who : {"ann", "bob", "cid"}) AddPlayer(who);
  int battle = 0;
  OnServer("bob", [&](Player& bob) {
    UserDataOf(bob).name = "Bob";
    const int joinStatus = static_cast<int>(QuestJoinStatus::Anyone);
    battle = Standin::QuestBattle::OpenBattle(bob, {.questStageMstId = 1, .joinStatus = joinStatus}).questDataId;
  });
  // Cid has to join before bob retires: with somebody still in it the battle stays listed, whereas
  // one that nobody else has joined goes from the list with its host.
  OnServer("cid", [&](Player& cid) { Standin::QuestBattle::JoinBattle(cid, {.questDataId = battle}); });
  OnServer("bob", RetireFromBattle);
  EXPECT_EQ(BattlesOn(QuestJoinStatus::Anyone).at(0).name, "Bob");
}

TEST_F(PartyWalk, TheFilterHidesStoryBattles) {
  BobOpensABattle();
  Start("QuestUnitTop");
  See("questJoinStageSelectButton");
  Tap("combatRefineButton");
  Tap("eventToggle");
  Tap("combatRefineOkButton");
  SeeWords("There is nobody to go with.");
  SeeNoPopup();
  See("combatRefineButton/onImage");
}

TEST_F(PartyWalk, TheFilterOfAnEndedEventHidesNothing) {
  BobOpensABattle();
  Start();
  // No open event has area 999, and a list that obeyed this entry would hide bob's battle. It is
  // stored again before the second visit, which begins on the friends' tab, to check the same for
  // a change of tab.
  const auto setFilter = [] { CombatRefinementConfigValue::SetConfigValue({.questAreaMstIdDic = {{999, true}}}); };
  setFilter();
  BaseController::Instance()->OnTransitionSceneStart("QuestUnitTop");
  See("questJoinStageSelectButton");
  SeeNo("combatRefineButton/onImage");
  Tap("tabButtons#1");
  PressBack();
  setFilter();
  BaseController::Instance()->OnTransitionSceneStart("QuestUnitTop");  // on the tab that it was left on
  Tap("tabButtons#0");
  See("questJoinStageSelectButton");
}

TEST_F(PartyWalk, TheFilterIsResetAlsoWhileNoEventIsOpen) {
  BobOpensABattle();
  Start();
  CombatRefinementConfigValue::SetConfigValue({.questAreaMstIdDic = {{999, true}}});
  // Without an open event the stored entry stays in force and hides the battle, so the popup must
  // still let it be reset and confirmed.
  EndEvents();
  BaseController::Instance()->OnTransitionSceneStart("QuestUnitTop");
  SeeWords("There is nobody to go with.");
  Tap("combatRefineButton");
  Tap("resetButton");
  Tap("combatRefineOkButton");
  See("questJoinStageSelectButton");
}

TEST_F(PartyWalk, FourFriendsAreChosenAndSent) {
  Start("QuestSetUnitInfo");
  Tap("toggles#3");
  See("joinFriendNothingText");
  Tap("friendSelectButton");
  SeeScreen("QuestFriendSelect");
  Tap("friendSelectSortingSelectParts");
  Tap("sortingTypeButtons#0");
  Tap("sortingUpDownButtons#0");
  Tap("FriendSelectSortingPopupParts/decideButton");
  SeeText("friendSelectSortingSelectParts", "Rank|Ascending");
  // Five rows are tapped and four are taken: the fifth tap changes nothing once the count is 4/4.
  for (int row = 0; row < 5; row++) Tap("scroller#" + std::to_string(row) + "/questSelectJoinFriendButton");
  SeeText("friendSelectCountValueText", "4/4");
  Tap("decideButton");
  SeeScreen("QuestSetUnitInfo");
  See("joinFriendListScrollView#3");
  Shot("chosen");
  EXPECT_EQ(Settings().joinStatus, static_cast<int>(QuestJoinStatus::SpecificFriend));
  EXPECT_GT(Settings().joinFriend4, 0);
}

TEST_F(PartyWalk, AFailedSendingKeepsThePlayerOnTheSettings) {
  Start("QuestSetUnitInfo");
  SeeText("toggles#4", "Guild and friends");
  Tap("toggles#4");
  // The fault is spent on the first backButton, so the second one sends the same choice again and
  // leaves the screen.
  server.faults.Add({.path = Api::SetUnitInfo.url, .errorCode = refusedRequest});
  Tap("backButton");
  Tap("okBtn");
  SeeScreen("QuestSetUnitInfo");
  Tap("backButton");
  WaitUntil("another screen", [] { return CurrentScreen() != "QuestSetUnitInfo"; });
  EXPECT_EQ(Settings().joinStatus, static_cast<int>(QuestJoinStatus::GuildMemberAndFriend));
}

TEST_F(PartyWalk, AFriendJoinsThePlayersOwnBattleAndBringsMedals) {
  OnServer([](Player& ann) { ann.world.config.One<GuildLifeSettings>().isOn = true; });
  EarlierRun([&] {
    Start("QuestSetUnitInfo");
    Tap("toggles#1");
    Tap("backButton");
  });
  OpenStandBy(1);
  StartQuest();
  SeeFighting();
  SeeWords(" joined");
  WinBattleOnScreen();
  ReadFirstPage();
  Tap("okButton");
  Tap("okButton");
  SeeWords("Friend");
  SeeWords("Friend medals earned: 5");
  Shot("party");
}

// The next battle was open to strangers.
TEST_F(PartyWalk, WhoClosesTheGameOnTheSettingsHasChosen) {
  // The run ends without backButton, so the choice has to reach the server by another way than
  // leaving the screen, and the battle started afterwards must not overwrite it.
  EarlierRun([&] {
    Start("QuestSetUnitInfo");
    Tap("toggles#1");
  });
  OpenStandBy(1);
  StartQuest();
  SeeFighting();
  EXPECT_EQ(Settings().joinStatus, static_cast<int>(QuestJoinStatus::Friend));
}

TEST_F(PartyWalk, AfterAFailedCallThePlayerCanGoOn) {
  FailEachCall(
      [&] {
        Start("QuestSetUnitInfo");
        Tap("toggles#3");
        Tap("friendSelectButton");
        See("decideButton");
      },
      "/api/quest/*");
}

TEST(FriendSelection, ChosenFriendsComeFirstWhateverIsSearchedFor) {
  const auto make = [](const char* name, int power, bool isChosen = false) {
    return MakePtr<QuestFriendModel>(QuestFriendModel{isChosen, {{.name = name, .totalPower = power}}});
  };
  QuestFriendSelectModel model(
      {make("abe", 300), make("xy", 500, true), make("abc", 900), make("Abc", 700), make("abd", 900), make("cab", 1)});
  // Traced for "ab": xy comes first because it is chosen, although its name doesn't match. Abc is
  // dropped since case counts, and cab since the match must be at the start. The others go by
  // falling power: abc and abd with 900, then abe with 300.
  model.SetNameSearchCondition("ab");
  std::string names;
  for (const auto& each : model.QuestFriendModelList()) names += each->questFriendDataModel.name + " ";
  EXPECT_EQ(names, "xy abc abd abe ");
}

}  // namespace Play
