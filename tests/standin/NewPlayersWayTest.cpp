/*
 * Follows a new player from her first draw through the early stages, calling the request handlers
 * directly with packed requests and unpacking their answers. The fixture owns a relay, a world and
 * the player ann, and its helpers do what she would do: win stages, take presents, equip, sharpen.
 * Difficulty is measured by playing ten seeded battles automatically and counting the wins. Some
 * tests run once for each of four first characters, the others check single promises about gear,
 * guides, guilds, events and banners. State such as cleared stages is set directly where the way
 * there doesn't matter.
 */
#include <gtest/gtest.h>

#include "engine/device/DataFolders.h"
#include "framework/game_lib/LoginRecords.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/data/navigator_talk/NavigatorTalkTypes.h"
#include "game/data/quest_battle/FailureType.h"
#include "game/data/user/LanguageUserCode.h"
#include "game/net/card/CardApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/deck/DeckApi.h"
#include "game/net/gacha/GachaApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/card/DeckRules.h"
#include "standin/card/Growth.h"
#include "standin/gacha/GachaOdds.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Quests.h"
#include "standin/relay/Relay.h"
#include "standin/server/Handler.h"
#include "tests/standin/quest/LedBattle.h"

namespace Standin::QuestBattle {
namespace {

using namespace Varek;
using namespace Net::Http::Card;
using namespace Net::Http::Deck;
using namespace Net::Http::Gacha;
using namespace Net::Http::MyPage;
using namespace Net::Http::PresentBox;
using namespace Net::Http::Tutorial;

// The sample game as a new player meets it: by the calls that a client makes, with nothing arranged for her.
class NewPlayersWay : public testing::Test {
 protected:
  // Packs and unpacks as a client's call would, so a record that doesn't survive the trip fails
  // here too. An ApiError from the handler isn't caught, which lets a test expect it. Res comes
  // first because it can't be deduced, while Req follows from the argument.
  template <class Res, class Req = Korvo::BriscEmptyReq>
  Res Call(const std::string& path, const Req& request = {}) {
    Res answer;
    std::string error;
    EXPECT_TRUE(Engine::Unpack(Handler::Find(path)->Answer(Engine::Pack(request), ann), answer, error)) << error;
    return answer;
  }

  // Every visit counts: a guide's word that this answer brings is not repeated by the next, so a
  // test that needs it twice has to keep it.
  GetMyPageInfoRes ComeHome() { return Call<GetMyPageInfoRes>(MyPageApi::GetMyPageInfo.url); }

  // On automatic play, and without continuing. A power that is given is her deck's, whatever she has drawn.
  int WinsOfTen(int stageId, double power = 0) {
    Fighter host = FighterOf(ann, 0);
    // Scales a copy of her fighter. With a total of 4000 and a power of 6000, growth is 1.5 and an
    // attack of 300 becomes 450; fractions are cut off. Her hit points stay as they are.
    const double growth = power > 0 ? power / host.totalPower : 1;
    for (int* value : {&host.attack, &host.magicAttack, &host.defence, &host.magicDefence, &host.totalPower})
      *value = static_cast<int>(*value * growth);
    int wins = 0;
    // The seeds are always 0 to 9, so that a failure can be repeated and two counts differ by her
    // gear, not by luck.
    for (int seed = 0; seed < 10; seed++) {
      Battle battle = NewBattle(world.Master(), stageId, host, world.Now(), seed);
      PlayOut(battle, world.Master(), [](const auto&) {});
      wins += battle.Is(QuestBattleResultType::Win);
    }
    return wins;
  }

  // Each has to be open and an easy win, and her stamina has to last.
  void Clear(std::initializer_list<int> stageIds, int fewestWins = 9) {
    // The measurement uses battles of its own, and only then is the stage won and its result
    // fetched. Stages have to be given in the order in which they open. With fewestWins at 0 the
    // difficulty doesn't matter.
    for (const int stageId : stageIds) {
      EXPECT_GE(WinsOfTen(stageId), fewestWins) << "stage " << stageId;
      Call<GetResultRes>(QuestOutBattleApi::GetResultUrl, GetResultReq{.questDataId = WinBattle(ann, stageId)});
    }
  }

  void TakePresents() {
    ReceivePresentReq request;
    for (const auto& present :
         Call<GetPresentDataRes>(PresentBoxApi::GetPresentDataUrl, Korvo::BriscEmptyReq{}).presentData)
      request.presentDataId.push_back(present.presentDataId);
    Call<ReceivePresentRes>(PresentBoxApi::GainPresentUrl, request);
  }

  // The deck is copied, filled with the recommended cards and sent back whole, so it changes only
  // by the call a client makes. The wishes carry what she wears now. For both sides it is called
  // twice, and the second call starts from the deck that the first has stored.
  void EquipWhatIsRecommended(bool isSubDeck) {
    UpdateDeckCardDataReq deck = QuestDeckOf(ann);
    DeckRecommendReq wishes{.characterDataId = deck.characterDataId, .isSubDeck = isSubDeck};
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) SlotIdsOf(wishes, kind.type) = SlotIdsOf(deck, kind.type);
    const auto cards = Call<DeckRecommendRes>(DeckApi::GetRecommendDeckData.url, wishes);
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) SlotIdsOf(deck, kind.type) = SlotIdsOf(cards, kind.type);
    Call<UpdateDeckCardDataRes>(DeckApi::UpdateDeckCardData.url, deck);
  }

  // The first draw is kept as it comes.
  void PlayTheFirstRunAs(int characterMstId) {
    // Skips to each step that matters and makes its calls for real: the draw is shown, then
    // confirmed, and only afterwards the character is chosen. The last skip, without a step, ends
    // the first run.
    SkipFirstRun(ann, FirstRunStep::Draw);
    Call<QuarnTutorialGachaDrawnResultRes>(TutorialApi::QuarnTutorialGachaDrawnResultUrl);
    Call<TutorialGachaExecRes>(TutorialApi::QuarnTutorialGachaExec.url);
    SkipFirstRun(ann, FirstRunStep::Character);
    ASSERT_TRUE(Call<SetCharacterRes>(TutorialApi::SetCharacter.url, SetCharacterReq{characterMstId}).success);
    SkipFirstRun(ann);
  }

  // All whetstones go into her best weapon.
  void Sharpen() {
    constexpr int whetstone = 401;
    const auto weapons = ReadDeck(ann, QuestDeckOf(ann).deckDataId).SlotsOf(DeckSlotType::MainWeapon);
    // The range form of max returns a copy, which the reference keeps alive. Among equals the
    // first wins, and there has to be at least one main weapon.
    const auto& best = std::ranges::max(weapons, {}, [](const auto& slot) { return slot.master->rarity; });
    CardMergeReq request;
    request.baseCardDataId = best.card.cardDataId;
    // Uses up the whole stock, so presents that bring whetstones have to be taken before.
    request.materialItemMstIdList = {{.itemMstId = whetstone, .itemNum = CountOf(ann, whetstone)}};
    EXPECT_TRUE(Call<CardMergeRes>(CardMergeApi::CardMergeUrl, request).success);
  }

  // Among the events, whether it needs a key or not.
  bool IsOffered(int questAreaMstId) {
    const auto events = Call<GetEventAreaListRes>(QuestOutBattleApi::GetVarekEventAreaList.url);
    return std::ranges::count(events.eventAreaList, questAreaMstId, &EventAreaListRecord::questAreaMstId) > 0 ||
           std::ranges::count(events.lockQuestAreaList, questAreaMstId, &LockQuestAreaListRecord::questAreaMstId) > 0;
  }

  bool Wears(int cardMstId) {
    UpdateDeckCardDataReq deck = QuestDeckOf(ann);
    // An id of 0 is an empty slot and has no card to look up.
    return std::ranges::any_of(SlotIdsOf(deck, DeckSlotType::MainProtector),
                               [&](int id) { return id != 0 && CardOf(ann, id).cardMstId == cardMstId; });
  }

  // The order of these members matters: the world is given the relay, and ann is a reference into
  // the world, so each needs the one above it.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  Player& ann = world.FindOrAdd("ann", true);
};

struct WithHerFirstCharacter : NewPlayersWay, testing::WithParamInterface<int> {};
// The ids of the first characters. HerRoadBeginsLikeTheOthers looks its stage up by the same ids,
// so one added here needs an entry there.
INSTANTIATE_TEST_SUITE_P(Job, WithHerFirstCharacter, testing::Values(1, 2, 3, 5));

TEST_P(WithHerFirstCharacter, HerFirstDeckTakesHerToTheScarecrowKingAndWhatSheHasEarnedPastHim) {
  PlayTheFirstRunAs(GetParam());
  ASSERT_EQ(UserDataOf(ann).currentCharacterMstId, GetParam());
  EXPECT_EQ(FindJob(ann, GetParam())->level, 1);
  Clear({1, 2, 3, 4, 5});
  EXPECT_GE(UserDataOf(ann).level, 3);
  const int before = WinsOfTen(6);

  // Presents come first, as they bring the whetstones that Sharpen uses. The draw comes before the
  // recommendation, which can then choose from the new cards.
  TakePresents();
  Call<GachaExecRes>("/api/gacha/gacha_exec", GachaExecReq{.gachaMstId = 2, .gachaType = 1});
  for (const bool isSubDeck : {false, true}) EquipWhatIsRecommended(isSubDeck);
  Sharpen();
  const int after = WinsOfTen(6);
  EXPECT_LE(before, 7);
  // The stage has to be a hurdle that her earnings lower. With 3 wins before she needs at least 5
  // now, with 7 before at least 8.
  EXPECT_GT(after, before);
  EXPECT_GE(after, 5);
  // The Steward asks everybody to grow a little, also who heals, and then lets everybody win.
  EXPECT_LE(WinsOfTen(9, 6'000), 7);
  EXPECT_GE(WinsOfTen(9, 10'000), 6);
}

TEST_P(WithHerFirstCharacter, HerRoadBeginsLikeTheOthers) {
  constexpr std::pair<int, int> firstStages[] = {{1, 1}, {2, 501}, {3, 601}, {5, 801}};
  // Finds the character's pair by its first member. An id that isn't listed would give the end of
  // the array, which must not be read.
  const int stage = std::ranges::find(firstStages, GetParam(), &std::pair<int, int>::first)->second;
  for (const auto& quest : world.config.One<Net::Http::Config::GetConfigRes>().continueQuestStageConfig)
    EXPECT_NE(quest.questStageMstId, stage) << "which shows no result";
  PlayTheFirstRunAs(GetParam());
  EXPECT_EQ(ReadDeck(ann, QuestDeckOf(ann).deckDataId).SlotsOf(DeckSlotType::MainWeapon).size(), 5u);
  EXPECT_EQ(StageOf(world, stage).level, 1);
  EXPECT_GE(WinsOfTen(stage), 9);
  SkipFirstRun(ann, FirstRunStep::Battle);
  const auto result = Call<GetResultRes>(QuestOutBattleApi::GetTutorialResultUrl,
                                         GetTutorialResultReq{.questStageMstId = stage, .characterMstId = GetParam()});
  EXPECT_EQ(result.questMissionReward.size(), 2u);
  EXPECT_EQ(result.questMissionList.size(), 2u);
}

// The first draw comes before she chooses whom to play. A companion behind that door would be chosen for nothing.
TEST_P(WithHerFirstCharacter, HerFirstDoorHasSomethingForEverybodyAndTheNextForWhomSheHasChosen) {
  constexpr int oddsOfFirstDoor = 2;
  const GachaExecReq nextStep{.gachaMstId = 11, .gachaType = 6};
  PlayTheFirstRunAs(GetParam());
  int hers = 0;
  for (const auto* card : GachaOdds(world, oddsOfFirstDoor).Cards()) {
    // Adds 1 for each weapon that the chosen character can carry in her quest deck; other cards
    // and foreign weapons add 0.
    hers += card->cardType == static_cast<int>(CardType::Weapon) && SuitsQuestDeck(ann, *card);
    EXPECT_EQ(JobBehind(world, card->cardMstId), 0) << card->name;
  }
  EXPECT_GE(hers, 5);

  TakePresents();
  // New cards are taken to stand at the end, so whatever lies past this count came from the three
  // draws. The presents are taken earlier so that they don't fall among them.
  const size_t before = CardsOf(ann).size();
  for (int step = 0; step < 3; step++) Call<GachaExecRes>("/api/gacha/gacha_exec", nextStep);
  for (const auto& card : CardsOf(ann) | std::views::drop(before))
    EXPECT_TRUE(SuitsQuestDeck(ann, MasterOf(ann, card))) << MasterOf(ann, card).name;
}

TEST_F(NewPlayersWay, TheSmithSendsWhetstonesInSmallPortions) {
  constexpr int whetstone = 401;
  const auto taken = [this] {
    TakePresents();
    return CountOf(ann, whetstone);
  };
  // The numbers are what she owns in all, since nothing is spent in between: 10 at the start, 5
  // more after two stages and 15 more after the next six.
  EXPECT_EQ(taken(), 10);
  SetCleared(ann, {1, 2});
  EXPECT_EQ(taken(), 15);
  SetCleared(ann, {3, 4, 5, 6, 7, 8});
  EXPECT_EQ(taken(), 30);
}

// Whatever is behind the first door, whoever follows the companion shown first grows it.
TEST_F(NewPlayersWay, HerFirstPrizeIsAWeaponThatThePreselectedCompanionCarries) {
  constexpr int preselected = 1, superRare = 5;
  PlayTheFirstRunAs(preselected);
  // The prize only shows up among the main weapons if the recommendation finds it suitable for
  // her, so this step is part of what is tested.
  EquipWhatIsRecommended(false);
  const auto weapons = ReadDeck(ann, QuestDeckOf(ann).deckDataId).SlotsOf(DeckSlotType::MainWeapon);
  EXPECT_TRUE(std::ranges::any_of(weapons, [](const auto& slot) { return slot.master->rarity >= superRare; }));
}

// Whoever's story she begins with, it lasts for some evenings, and the guides say where it goes on.
TEST_F(NewPlayersWay, EachRoadOfTheFirstArcHasThreeStagesAndAWordAtItsEnd) {
  using namespace Varek::Data::Mst;
  constexpr int theLongestNight = 1;
  // Collects the stages of one map by the character whose story they tell, across all areas that
  // belong to that character.
  std::map<int, std::vector<int>> roads;
  for (const auto& place : world.Master().All<VarekQuestAreaGroupMstRecord>())
    if (place.questMapMstId == theLongestNight)
      for (const auto& stage : StagesOf(world, place.questAreaMstId))
        roads[place.characterUniqueId].push_back(stage.questStageMstId);
  EXPECT_EQ(roads.size(), 6u);
  for (const auto& [character, stages] : roads) {
    std::vector<int> won;
    for (const int id : stages) {
      // Walks the road as she would, winning each stage before asking whether the next is open.
      // The first locked one ends the walk, so won holds just what can be reached from the start.
      if (LockOf(ann, id)) break;
      SetCleared(ann, {id});
      won.push_back(id);
    }
    // This has to stop the test, because the last element of won is read next and must exist.
    ASSERT_GE(won.size(), 3u) << character;
    EXPECT_TRUE(std::ranges::any_of(world.Master().All<NavigatorTalkMstRecord>(), [&](const auto& talk) {
      return talk.type == static_cast<int>(Model::NavigatorTalk::NavigatorTalkType::MainQuestClear) &&
             talk.value == won.back();
    })) << character;
  }
}

TEST_F(NewPlayersWay, ThreeDoorsOpenForHerBeforeSheHasDoneAnything) {
  const GachaExecReq catDoor{.gachaMstId = 9001, .gachaType = 8}, invitation{.gachaMstId = 5, .gachaType = 2};
  const auto draw = [&](const GachaExecReq& request) { Call<GachaExecRes>("/api/gacha/gacha_exec", request); };
  for (const auto& request : {catDoor, invitation, invitation}) draw(request);
  // Two invitations are allowed and the third is refused, so the door is open to her but not
  // without end.
  EXPECT_THROW(draw(invitation), ApiError);
}

TEST_F(NewPlayersWay, AfterADefeatTheGuidesAtHomeSayOnceWhatHelps) {
  const auto talk = [&] { return ComeHome().navigatorTalkMstId; };
  SkipFirstRun(ann, FirstRunStep::Cleaning);
  EXPECT_EQ(talk(), 0);  // that home screen has its own guides
  SkipFirstRun(ann);
  // The welcome is kept because it is said only once; the visit right after it brings 0.
  const int welcome = talk();
  EXPECT_NE(welcome, 0);
  EXPECT_EQ(talk(), 0);
  // Starts a battle of the first stage and hands it out for changes. The reference is good only
  // until she retires, which is why each round enters anew.
  const auto enter = [this]() -> Battle& {
    Call<QuestBattleInitializeStageRes>("/api/quest_battle/initialize_stage", QuestBattleInitializeStageReq{1});
    return *BattleOf(ann);
  };
  enter();
  RetireFromBattle(ann);
  EXPECT_EQ(talk(), 0);  // whoever gives up has not been beaten
  // Begins with the two values that are no advice, 0 and the welcome, and ends at four. So two
  // defeats have to bring two different pieces of advice, each silent while the battle is open and
  // gone after one visit.
  for (std::set heard{0, welcome}; heard.size() < 4;) {
    for (Fighter& each : enter().party) each.hp = 0;
    EXPECT_EQ(talk(), 0);
    RetireFromBattle(ann);
    EXPECT_TRUE(heard.insert(talk()).second);
    EXPECT_EQ(talk(), 0);
  }
}

TEST_F(NewPlayersWay, TheWatchmanWinsWhichLeadsHerAndHerGuestOnWithoutPay) {
  constexpr int handOfTheClock = 702, onePastFour = 703, thirdWave = 3;
  Clear({1, 2, 701});
  Player& bob = world.FindOrAdd("bob");
  SetCleared(bob, {701});
  // Enters the stage, lets course do what it likes with the battle, and then reports a loss as the
  // client does. What comes back decides whether she returns to the menu or goes on to a result.
  const auto fight = [&](auto course) {
    Call<QuestBattleInitializeStageRes>(
        "/api/quest_battle/initialize_stage",
        QuestBattleInitializeStageReq{.questStageMstId = handOfTheClock, .joinStatus = 1});
    course(*BattleOf(ann));
    return static_cast<FailureType>(
        Call<Net::Http::QuestBattle::UserQuestRetireRes>("/api/quest_battle/user_lose").failureType);
  };
  // Whoever runs away has not been beaten, and neither the first wave nor the second is meant to do that.
  EXPECT_EQ(fight([](const Battle&) {}), FailureType::BackToStageMenu);
  EXPECT_EQ(fight([&](Battle& battle) {
              for (Fighter& each : battle.party) each.hp = 0;
              Moment moment{battle, world.Master(), world.Now()};
              Settle(moment);
            }),
            FailureType::BackToStageMenu);
  // This ordinary defeat is remembered, which gives the later check for 0 its meaning: losing to
  // the third wave must wipe it out.
  EXPECT_NE(LastDefeatOf(ann), 0);

  int battleId = 0;
  EXPECT_EQ(fight([&](Battle& battle) {
              // Kept for the payment below, which happens when the battle is no longer the one she
              // is in. The guest joins before it is played out, so he is beaten by the same wave.
              battleId = battle.questDataId;
              JoinBattle(bob, {.questDataId = battleId});
              PlayOut(battle, world.Master(), [](const auto&) {});
              EXPECT_EQ(battle.wave.waveNum, thirdWave);
              EXPECT_EQ(OpenBattleStageOf(ann), handOfTheClock);  // who closes the game now comes back to it
            }),
            FailureType::ToResult);
  EXPECT_EQ(LastDefeatOf(ann), 0);                         // nobody at home says what would have helped
  Call<Korvo::LoginRes>("/api/login", Korvo::LoginReq());  // she has closed the game in the story
  EXPECT_TRUE(IsStageCleared(ann, handOfTheClock));
  RetireFromBattle(bob);
  for (Player* player : {&ann, &bob}) {
    // A copy, since paying changes the player's own record and the two are compared afterwards.
    const auto before = UserDataOf(*player);
    const GetResultRes result = PayBattle(*player, battleId);
    EXPECT_EQ(result.resultData.nextStageMstId, onePastFour);
    // Only the host has a stage reward. Neither of them gains experience or money, but the next
    // stage opens for both.
    EXPECT_EQ(result.stageReward.size(), player == &ann ? 1u : 0u);
    EXPECT_TRUE(result.enemyReward.empty());
    EXPECT_EQ(std::pair(UserDataOf(*player).exp, UserDataOf(*player).money), std::pair(before.exp, before.money));
    EXPECT_FALSE(IsStageLocked(*player, onePastFour));
    EXPECT_FALSE(IsStageComplete(*player, handOfTheClock));  // that takes a win
  }
}

TEST_F(NewPlayersWay, WhatSheHasWonIsHersAlsoWhenSheClosesTheGameInTheStoryAfterIt) {
  const auto logIn = [&] { Call<Korvo::LoginRes>("/api/login", Korvo::LoginReq()); };
  // She may also have missed the win, and give up what she takes for an unfinished battle.
  for (const std::string end : {"finalize_stage_for_user", "user_retire"}) {
    // The money is read after the win, so any gain below comes from the login and not from
    // winning.
    const int questDataId = WinBattle(ann, 1), before = UserDataOf(ann).money;
    // Makes it look as if her client had not noticed the win before the battle is closed or given
    // up.
    FindBattle(world, questDataId)->party.front().isDone = false;
    Call<QuestBattleFinalizeStageForUserRes>("/api/quest_battle/" + end);
    logIn();
    const int after = UserDataOf(ann).money;
    EXPECT_GT(after, before) << end;
    // The reward is paid exactly once: neither another login nor an explicit payment may add to
    // it.
    logIn();
    PayBattle(ann, questDataId);
    EXPECT_EQ(UserDataOf(ann).money, after);
  }
}

TEST_F(NewPlayersWay, HerFoesAreNamedInHerLanguageAndSheAsSheLikes) {
  ann.account.locale = "de_DE";
  // Her name is the English for the German name expected of a foe below. If names were translated
  // without regard to whose they are, hers would change too.
  UserDataOf(ann).name = "River Wolf";
  Call<QuestBattleInitializeStageRes>("/api/quest_battle/initialize_stage", QuestBattleInitializeStageReq{1});
  const auto members = Call<QuestBattleGetInfoRes>("/api/quest_battle/get_info").member;
  EXPECT_EQ(members.front().name, "River Wolf");
  EXPECT_TRUE(std::ranges::count(members, "Flusswolf", &QuestBattleMemberRecord::name));
}

TEST_F(NewPlayersWay, GuildsFindHerByTheLanguageAndCountryOfHerFirstLogin) {
  // The second login, in English and from another country, must not overwrite what the first has
  // set.
  for (const auto& [locale, country] : {std::pair{"de_DE", 276}, {"en_US", 840}})
    Call<Korvo::LoginRes>("/api/login", Korvo::LoginReq{.locale = locale, .numericCountryCode = country});
  const auto& wishes = GuildSettingsOf(ann);
  EXPECT_EQ(wishes.guildLanguageUserCode, static_cast<int>(Quarn::LanguageUserCode::GERMAN));
  EXPECT_EQ(wishes.guildCountryCode, 276);
}

TEST_F(NewPlayersWay, AGuildInvitesHerThatFightsWithinTheHour) {
  world.SetNow({2026, 12, 26, 12, 2});
  const auto guilds = InvitationsOf(ann);
  ASSERT_EQ(guilds.size(), 1u);
  const auto start = NextMatchOf(world, guilds[0].guildDataId).startTime;
  // At 12:02 the match has to start after 12:17 and before 13:02: time enough to look around, but
  // not to lose interest. Both ends are excluded.
  EXPECT_GT(start, world.Now().AddMinutes(15));
  EXPECT_LT(start, world.Now().AddMinutes(60));
}

TEST_F(NewPlayersWay, TheGuildThatInvitesHerSpeaksHerLanguage) {
  world.SetNow({2026, 12, 26, 12, 2});  // a guild that speaks English fights first
  GuildSettingsOf(ann).guildLanguageUserCode = static_cast<int>(Quarn::LanguageUserCode::GERMAN);
  // Here at throws if nobody invites her, so an empty list fails the test too.
  EXPECT_EQ(InvitationsOf(ann).at(0).guildLanguageUserCode, static_cast<int>(Quarn::LanguageUserCode::GERMAN));
}

// The first wins of the fifth and seventh stage bring armour that is better than her own.
TEST_F(NewPlayersWay, SheWearsWhatTheStagesBring) {
  constexpr int stillGreaves = 207, handThatHolds = 208;
  Clear({1, 2, 3, 4, 5});
  EquipWhatIsRecommended(false);
  EXPECT_TRUE(Wears(stillGreaves));
  // Stage 6 is meant to be hard with gear like hers, so nine wins of ten can't be asked. Only what
  // the first wins bring matters here.
  Clear({6, 7}, 0);
  EquipWhatIsRecommended(false);
  EXPECT_TRUE(Wears(handThatHolds));
}

TEST_F(NewPlayersWay, HerBannersLeadToEventsThatAreOpen) {
  using namespace Varek::Data::Mst;
  for (const int won : {1, 2}) {
    SetCleared(ann, {won});
    // Asked again after each win, as the banners may change with her progress. Just those of the
    // type Quest are checked, because their objectId is the area to be opened.
    for (const int id : ComeHome().bannerMstIds) {
      const auto& banner = *world.Master().Find(&BannerMstRecord::bannerMstId, id);
      if (BannerType(banner.type) == BannerType::Quest)
        EXPECT_TRUE(IsAreaOpen(ann, banner.objectId)) << banner.resourceName << " after stage " << won;
    }
  }
}

// A new device knows nothing of what an old one has shown.
TEST_F(NewPlayersWay, SheHearsOfPresentsOnlyWhileSomeWait) {
  constexpr int gift = 17;
  const auto isTold = [&] { return std::ranges::count(ComeHome().wallBannerMstIds, gift) > 0; };
  SkipFirstRun(ann);
  ComeHome();
  // Goes home once a day until the gift is shown. It may take up to eight days after the first
  // visit, and then the assertion ends the loop.
  for (int day = 1; !isTold(); day++) {
    ASSERT_LT(day, 9);
    world.SetNow(world.Now().AddDays(1));
  }
  TakePresents();
  EXPECT_FALSE(isTold());
}

TEST_F(NewPlayersWay, SheFindsTheMothsAtNoonWhereverSheLives) {
  constexpr int mothHour = 16;
  SetCleared(ann, {1, 2});
  // In winter 2:00 in Japan is noon in New York and 20:00 is noon in Berlin, so three of these
  // hours are somebody's midday. At 7:00 and 16:00 it is closed.
  for (const auto [hourInJapan, isOpen] : {std::pair(2, true), {7, false}, {12, true}, {16, false}, {20, true}}) {
    world.SetNow({2027, 1, 1, hourInJapan, 0});
    EXPECT_EQ(IsOffered(mothHour), isOpen) << hourInJapan;
  }
}

TEST_F(NewPlayersWay, AWeaponThatFindsMoreKeysDoesSoOnTheSubSideToo) {
  constexpr int gatekeeper = 113, market = 4, browsing = 41;
  SetCleared(ann, {1, 2});
  // Each call wins a battle and counts what bears the mark of a card bonus: enemy rewards with a
  // rate above 0, and rewards that exist only because of the bonus.
  const auto keysFoundByIt = [this] {
    const auto result =
        Call<GetResultRes>(QuestOutBattleApi::GetResultUrl, GetResultReq{.questDataId = WinBattle(ann, browsing)});
    // The mark and the larger number go together, so a rate above 0 without a gain fails, and so
    // does a gain without a rate.
    for (const auto& reward : result.enemyReward)
      EXPECT_EQ(reward.cardBonusRate > 0, reward.num > reward.originalNum) << "a mark for nothing";
    return std::ranges::count_if(result.enemyReward, [](auto& reward) { return reward.cardBonusRate > 0; }) +
           std::ssize(result.cardBonusReward);
  };
  EXPECT_EQ(keysFoundByIt(), 0);
  const int weapon = GiveCard(ann, gatekeeper).cardDataId;
  QuestDeckOf(ann).subWeaponCardDataIds = {weapon};
  EXPECT_GT(keysFoundByIt(), 0);
  // The counts are dropped. More battles give the check inside more rewards to look at, as one
  // might happen to show no mismatch.
  for (int battles = 0; battles < 8; battles++) keysFoundByIt();
  EXPECT_EQ(Call<GetBonusDeckRes>(DeckApi::GetBonusDeck.url, GetBonusDeckReq{market}).deckDataIdList.size(), 1u);
}

TEST_F(NewPlayersWay, ADoorForTheStrongOpensAsSoonAsAnyOfHerGearSetsIs) {
  constexpr int heavyDoor = 607, clapper = 112;
  EXPECT_TRUE(LockOf(ann, heavyDoor));
  auto& weapon = GiveCard(ann, clapper);
  weapon.attack = 30'000;
  // The strong weapon goes into an additional deck while the one in use stays as it was, so the
  // door must look at all her decks and not just the current one.
  AddDeck(ann, {.characterDataId = QuestDeckOf(ann).characterDataId, .weaponCardDataIds = {weapon.cardDataId}});
  EXPECT_FALSE(LockOf(ann, heavyDoor));
}

// Nothing of what is named there stays away, and up to the last stage but one each opens something.
TEST_F(NewPlayersWay, EachStageOpensSomethingToLearn) {
  world.SetNow({2027, 1, 1, 12, 0});  // some events run at noon, on Fridays or at the beginning of a month
  // True as soon as one thing is still closed. Before the stage is won one such thing is enough,
  // but afterwards nothing of the list may be missing.
  const auto isClosed = [&](const LaterOpening& opening) {
    return std::ranges::any_of(opening.gachaSeriesMstIds,
                               [&](int id) { return IsStillToCome(ann, &LaterOpening::gachaSeriesMstIds, id); }) ||
           std::ranges::any_of(opening.questAreaMstIds, [&](int id) { return !IsOffered(id); });
  };
  const auto openings = ann.All<LaterOpening>();
  ASSERT_GE(openings.size(), 7u);
  for (const LaterOpening& opening : openings) {
    // Checked just before its own stage is won, so an opening that earlier stages have already
    // brought would fail here.
    EXPECT_TRUE(isClosed(opening)) << opening.questStageMstId;
    SetCleared(ann, {1, opening.questStageMstId});
    EXPECT_FALSE(isClosed(opening)) << opening.questStageMstId;
  }
}

}  // namespace
}  // namespace Standin::QuestBattle
