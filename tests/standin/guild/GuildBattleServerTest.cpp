#include "framework/reflector/ReflectorConnector.h"
#include "framework/services/ServiceLine.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/user/UserDataRecord.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattleDebugApi.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/WorldClock.h"
#include "standin/card/Decks.h"
#include "standin/guild/Departure.h"
#include "standin/guild/Finalists.h"
#include "standin/guild/GuildBattles.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/player/Notifications.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Documents.h"
#include "tests/standin/guild/GuildMatchFixture.h"

namespace Standin {

using namespace Varek;
using namespace Net::Http::GvgBattle;
using namespace Net::Socket::GvgBattle;

// Join and Own read what GetInfo has put into the store, so a test calls GetInfo before either of
// them.
class GuildBattleServer : public GuildMatchFixture {
 protected:
  // Leaves the clock at twenty seconds before the start, so that tests can still change decks or
  // join before the fight begins. The user data is set because the client's store has to know
  // whose battle it shows.
  GuildBattleServer() {
    server.Run([](World& world) { world.config.One<DeveloperSettings>().areCallsAnswered = true; });
    GoTo(-20);
    store.SetUserData({.userId = BriscUserInfoId()});
  }
  // The connection and the sign-in belong to the process and not to the fixture. Left open, they
  // would carry over into the next test.
  ~GuildBattleServer() override {
    GvgBattleSocketClient::Instance()->Close();
    FirestoreAgent::ForgetSignIn();
  }

  static int BriscUserInfoId() { return static_cast<int>(Korvo::BriscUserInfo::userId); }

  // Makes the call and waits for its answer; the code of an error, or 0.
  int Call(auto call) {
    // The callbacks share ownership of the code because one may still arrive after StepUntil has
    // given up, when this frame is gone. It starts at -1 for "no answer yet", and that is also
    // what the caller gets after a failed wait.
    const auto code = std::make_shared<int>(-1);
    call([code](const auto&) { *code = 0; }, [code](const auto& errors) { *code = errors.at(0).code; });
    EXPECT_TRUE(StepUntil([&] { return *code >= 0; }));
    return *code;
  }
  // The answer itself; blank when the call fails.
  template <class Res>
  Res Ask(auto call) {
    // Shared with the callbacks for the same reason as in Call. The optional tells a blank answer
    // from one that hasn't come.
    const auto answer = std::make_shared<std::optional<Res>>();
    call([answer](const Res& given) { *answer = given; },
         [answer](const auto& errors) {
           // The failure is recorded with its reason, and the blank answer then ends the wait
           // below at once. Without it a refused call would also have to wait for StepUntil to
           // give up.
           ADD_FAILURE() << errors.at(0).reason;
           answer->emplace();
         });
    EXPECT_TRUE(StepUntil([&] { return answer->has_value(); }));
    return answer->value_or(Res());
  }
  int GetInfo() {
    return Call([](auto onSuccess, auto onError) { GvgBattleApi::GetInfo(onSuccess, onError); });
  }
  // Ann's record in the client's store, not the one on the server. It shows a change on the server
  // after the next GetInfo, and the search relies on her being among the stored members.
  const GvgBattleGuildMemberRecord& Own() {
    return **std::ranges::find_if(store.gvgBattleGuildMember,
                                  [](const auto& each) { return each->userId == BriscUserInfoId(); });
  }
  // Turns off the computer's control of Ann. The code is returned rather than checked here, since
  // one test expects a refusal once the battle is over.
  int TakeLead() {
    return Call([](auto onSuccess, auto onError) { GvgBattleApi::ChangeAiMode(false, onSuccess, onError); });
  }

  // The steps build on each other: the relay's address, the socket, then the room on that socket's
  // connection. The room's id comes from the store. It can be called again after the client was
  // closed, as emplace replaces the old room. A failed ASSERT leaves just this method, and the
  // calling test goes on.
  void Join() {
    ReflectorConnector::Instance().Open(Korvo::Deployment::Current().us.gvgRelay);
    client->Open("/march");
    ASSERT_TRUE(StepUntil([&] { return client->IsOpen(); }));
    const std::string& roomId = store.gvgBattleGeneral->roomId;
    room.emplace("gvg", roomId, client->Connection);
    room->Connection->JoinRoom(roomId, "http://game/json/gvg/join_room?room_id=" + roomId);
    ASSERT_TRUE(StepUntil([&] { return room->HasJoinedRoom(); }));
  }

  // Needed before the calls that listen to or read from Firestore. The project's settings are
  // taken from the same config that the server gives to clients, so both sides mean the same
  // project. The user's number is padded to nine digits: 12 becomes user000000012.
  void SignIn() {
    FirestoreAgent::InitData project;
    server.Run([&](World& world) {
      const auto& config = world.config.One<Net::Http::Config::GetConfigRes>().firestoreConfig.at(0);
      project = {{.android = config.appId.android}, config.apiKey, config.projectId};
    });
    bool hasSignedIn = false;
    Korvo::KorvoCoroutine::Process(
        FirestoreAgent::Initialize(project, fmt::format("user{:09}@test", Korvo::BriscUserInfo::userId), "secret",
                                   [&] { hasSignedIn = true; }, {}));
    ASSERT_TRUE(StepUntil([&] { return hasSignedIn; }));
  }

  GvgBattleDataManager& store = GvgBattleDataManager::Instance();
  const Ptr<GvgBattleSocketClient>& client = GvgBattleSocketClient::Instance();
  // Empty until Join, because the room can't be made before its id is known.
  std::optional<GvgBattleReflectorRoom> room;
};

// Her job appears as somebody else, and gets the experience all the same.
TEST_F(GuildBattleServer, APlayerFightsFromTheEveToTheResult) {
  constexpr int lamplighter = 1, readerOfAshes = 8;
  // Pairs compare by level first and by experience second. A rise from level 4 with 90 to level 5
  // with 10 therefore counts as a gain, though the second number has fallen.
  const auto experience = [](Player& ann) {
    const auto& job = *FindJob(ann, lamplighter);
    return std::pair(job.level, job.exp);
  };
  std::pair<int, int> before;
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    MainDeckOf(ann).multipleCharacterMstId = readerOfAshes;
    before = experience(ann);
  });
  ASSERT_EQ(GetInfo(), 0);
  // The deck's other character is what the others see, while the base stays her real job, the one
  // that is to get the experience.
  EXPECT_EQ(std::pair(Own().characterMstId, Own().baseCharacterMstId), std::pair(readerOfAshes, lamplighter));
  EXPECT_EQ(store.gvgBattle->ownGuildDataId, 2);
  EXPECT_EQ(store.gvgBattleGuild.at(0)->side, 1);
  EXPECT_EQ(TakeLead(), 0);
  Join();
  std::vector<int> acts;
  // Follows the newest situation that the server has sent. An id of 900,000,000 or more is taken
  // below as the sign that the closing one has arrived.
  int lastId = 0;
  client->OnUserAct.Add([&](const auto& act) { acts.push_back(act.influence.at(0).actionUserId); });
  client->OnSystemScheduleInfo.Add([&](const auto& each) { lastId = each.gvgSituationHistory->gvgHistoryId; });
  GoTo(5);
  // GoTo moves the server's clock, but the client hears of it later. The skill is used after the
  // client's own time has passed the start.
  ASSERT_TRUE(StepUntil([&] { return store.gvgBattleGeneral->time > match.startTime; }));
  room->SkillExecPlayer(store.gvgBattleCard.at(0)->cardDataId, 1, 1);
  ASSERT_TRUE(StepUntil([&] { return !acts.empty(); }));
  EXPECT_EQ(acts.at(0), BriscUserInfoId());

  GoTo(181);
  ASSERT_TRUE(StepUntil([&] { return lastId >= 900'000'000; }));
  // The same call succeeded before the fight, so the refusal comes from the battle's end.
  EXPECT_EQ(TakeLead(), guildBattleIsOver);
  GoTo(200);
  // The points are held in three places: the match, the outcome of the recording and the client's
  // store. They have to agree for Ann's guild, which is number 2.
  server.Run([&](World& world) {
    const auto decided = FindMatch(world, match.gvgDataId);
    const auto outcome = OutcomeOf(world, {match.gvgDataId});
    EXPECT_TRUE(decided && decided->isDecided);
    EXPECT_EQ(decided->PointsOf(2), outcome.SideOf(2).guildPoint);
    EXPECT_EQ(store.gvgBattleGuild.at(0)->point, outcome.SideOf(2).guildPoint);
    EXPECT_GT(outcome.SideOf(2).Find(BriscUserInfoId())->usedSp, 0);
    EXPECT_GT(experience(*world.Find("ann")), before);
    EXPECT_FALSE(LogOf(world, {match.gvgDataId}).empty());
  });
}

// What they chose in the last two minutes once counted only in the next battle.
TEST_F(GuildBattleServer, TheGearThatAMemberHasAtTheStartIsTheOneForTheBattle) {
  GetInfo();
  int first = 0, second = 0;
  // Sets the flag on the chosen deck and clears it on the others, so that one deck at a time is
  // marked for the guild battle.
  const auto choose = [&](int deckDataId) {
    server.Run([&](World& world) {
      for (StoredDeck& deck : DecksOf(*world.Find("ann"))) deck.isGvg = deck.deckDataId == deckDataId;
    });
  };
  // The second deck is a copy of the first with its weapons in reverse order. The weapon that
  // Own() shows can then tell the two apart, even though they hold the same cards.
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    first = MainDeckOf(ann).deckDataId;
    second = AddDeck(ann, MainDeckOf(ann)).deckDataId;
    std::ranges::reverse(DeckOf(ann, second).weaponCardDataIds);
  });
  ASSERT_EQ(Own().deckId, first);
  // Copied before the next GetInfo, to be compared with what the store holds after it.
  const int weapon = Own().cardMstId;
  choose(second);
  server.Run([](World& world) {
    constexpr int foughtForTheCup = 22;
    Player& ann = *world.Find("ann");
    RememberFinalist(ann, 1, world.Now().AddDays(1));
    UserDataOf(ann).currentUserTitleMstId = foughtForTheCup;
  });
  GetInfo();
  EXPECT_EQ(Own().deckId, second);
  EXPECT_NE(Own().cardMstId, weapon);
  EXPECT_EQ(std::pair(Own().battleDecorationIcon, Own().battleDecorationBody), std::pair(1, 1));
  choose(first);  // and doesn't come back
  // The steps before the start give the server the chance to take up the return to the first deck.
  // The choice made after second 1 comes too late and must change nothing.
  GoTo(-5);
  GoTo(-4);
  GoTo(1);
  choose(second);
  GetInfo();
  EXPECT_EQ(Own().deckId, first);
  server.Run([&](World& world) {
    const auto recording = GuildBattle::Recording::Find(world, {match.gvgDataId});
    // Of the three choices, the change to the second deck and the one back to the first are
    // recorded. The third was made during the fight and adds no command.
    EXPECT_EQ(
        std::ranges::count(recording->commands, GuildBattle::CommandType::Equip, &GuildBattle::BattleCommand::type), 2)
        << "one for each choice";
  });
}

TEST_F(GuildBattleServer, WhoIsCalledReadsTheGuildsOwnWords) {
  std::vector<std::string> heard;
  // Plays the part of Bob's phone. The first news on the line brings the token under which he can
  // be reached, and later news brings the text of a notification. Both go into the same list,
  // which is written on the main thread, where the test reads it.
  const auto phone = Korvo::ServiceLine::Open(Korvo::ServiceUrl("push/listen"),
                                              {.request = [] { return Engine::Json::Object({{"device", "Bob's"}}); },
                                               .hear =
                                                   [&](Engine::Json news) {
                                                     const std::string text =
                                                         news[news.Has("token") ? "token" : "text"].Text();
                                                     Engine::MainThread::Post([&, text] { heard.push_back(text); });
                                                   }});
  ASSERT_TRUE(StepUntil([&] { return heard.size() == 1; }));
  // The token has to be in Bob's data before the first call, as it ties his account to the line
  // opened above.
  server.Run([&](World& world) {
    Player& bob = world.FindOrAdd("bob");
    bob.One<NotificationTarget>().deviceToken = heard[0];
    Admit(world, *FindGuild(world, 2), bob.account.userId);
  });
  // Empties the list before sending, so that its first entry is the text of this call and not an
  // earlier one.
  const auto call = [&](const std::string& comment) {
    server.Run([&](World& world) { FindGuild(world, 2)->data.gvgPushCallComment = comment; });
    heard.clear();
    Ask<GvgBattleSendNotificationToGuildMemberRes>([](auto... then) { GvgBattleApi::SendNotification(then...); });
    EXPECT_TRUE(StepUntil([&] { return !heard.empty(); }));
    return heard.at(0);
  };
  EXPECT_EQ(call("To the wall!"), "To the wall!");
  GvgBattleDebugApi::enableNotification();
  EXPECT_THAT(call(""), testing::EndsWith("calls you to your guild's battle!"));

  // He is told only of what he wants to hear of.
  server.Run([](World& world) {
    auto& switches = world.Find("bob")->One<Net::Http::Config::GetPushNotificationConfigRes>();
    switches.isGvgNotification = false;
    switches.isGuildChatNotification = true;
  });
  heard.clear();
  GvgBattleDebugApi::enableNotification();
  Ask<GvgBattleSendNotificationToGuildMemberRes>([](auto... then) { GvgBattleApi::SendNotification(then...); });
  // The chat message also serves as a marker. The call to battle was sent before it, so waiting
  // for the chat message gives an unwanted call time to show up, and exactly one entry is allowed.
  server.Run(
      [](World& world) { Say(world, FindGuild(world, 2)->chatRoomId, world.Find("ann")->account.userId, "Hm"); });
  EXPECT_TRUE(StepUntil([&] { return !heard.empty(); }));
  EXPECT_THAT(heard, testing::ElementsAre(testing::StartsWith("A message from")));

  // Mates who play by themselves don't wake him.
  heard.clear();
  // The clock moves on by whole hours until it is 3 and then 12 in local time. A guild mate speaks
  // at both hours, but one notification is expected: the message at night is to stay silent.
  for (const int hour : {3, 12})
    server.Run([&](World& world) {
      while (WorldClock::Here(world.Now()).Hour() != hour) world.SetNow(world.Now().AddHours(1));
      const StoredGuild& guild = *FindGuild(world, 2);
      Say(world, guild.chatRoomId, guild.members.front().userId, "Hm");
    });
  EXPECT_TRUE(StepUntil([&] { return !heard.empty(); }));
  EXPECT_EQ(heard.size(), 1u);
  // The line's callback refers to the local list, so the line is closed before the test returns.
  phone->Close();
}

// A word now and then, in the own guild's chat alone, and one at home when it is over.
TEST_F(GuildBattleServer, MatesTalkWhileAPlayerFightsAndAnswerHerPhrases) {
  GetInfo();
  Join();
  // The number of the guild's chat room, which hides the fixture's member of the same name for the
  // rest of the test.
  const int room = store.gvgBattleGeneral->chatRoom.roomId;
  std::map<int, std::vector<Korvo::Message>> said;  // by those who play by themselves, in each room
  // Collects everything anew from the world, and clears the map first so that nothing is counted
  // twice. An author whom Find doesn't know as a player is one who plays by themselves.
  const auto listen = [&] {
    said.clear();
    server.Run([&](World& world) {
      for (const auto& message : world.shared.All<Korvo::Message>())
        if (!world.Find(message.userId)) said[message.roomId].push_back(message);
    });
  };
  // Goes second by second instead of jumping, so that the whole fight is played at the pace at
  // which the mates may speak.
  for (int second = -19; second < 180; second++) GoTo(second);
  listen();
  ASSERT_EQ(said.size(), 2u);
  // The map is sorted by room number, so this relies on the home room having a lower number than
  // the battle's chat.
  const int home = said.begin()->first;  // where she was welcomed
  EXPECT_GE(said[room].size(), 2u);
  EXPECT_LE(said[room].size(), 6u);
  std::set<int> speakers;
  for (const auto& each : said[room]) speakers.insert(each.userId);
  // A set drops duplicates, so equal sizes mean that no mate has spoken twice.
  EXPECT_EQ(speakers.size(), said[room].size());

  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    // The phrase is German, so her language is changed before she says it.
    ann.account.locale = "de-DE";
    Say(world, room, ann.account.userId, "Hilfe, bitte!");
  });
  // Taken before the battle ends, since listen empties the map. One jump past the end then brings
  // both the answer to her phrase and the message about the result.
  const size_t before = said[home].size();
  GoTo(185);
  listen();
  EXPECT_THAT(said[room].back().data, testing::AnyOf("[On my way]", Sentence("Coming!")));
  EXPECT_EQ(said[home].size(), before + 1) << "the result";
}

// The calls beside the fight. Developers bring about what would take a player minutes: here, that the guild's ship is
// attacked and SP are to be recovered.
TEST_F(GuildBattleServer, AMemberAsksForWhatTheScreenShows) {
  GetInfo();
  TakeLead();
  Join();
  GoTo(5);
  const int id = match.gvgDataId;
  const auto decks = Ask<GvgBattleGetDeckListRes>([](auto... then) { GvgBattleApi::GetDeckList(then...); });
  EXPECT_FALSE(decks.deck.empty() || store.gvgBattleDeck.empty());
  EXPECT_EQ(store.deckChangeInfo->currentDeckDataId, decks.deckChangeInfo.currentDeckDataId);
  // Emptied on purpose: cards found afterwards must have come from the call that follows.
  store.gvgBattleCard.clear();
  Ask<GvgBattleGetCurrentUserDataRes>([](auto... then) { GvgBattleApi::GetCurrentUserData(then...); });
  EXPECT_FALSE(store.gvgBattleCard.empty());
  Ask<GvgBattleGetPartySequenceChangeMemberListRes>(
      [](auto... then) { GvgBattleApi::GetPartySequenceChangeMemberList(then...); });
  Ask<GvgBattleGetBattleHistoryRes>(
      [](auto... then) { GvgBattleApi::GetBattleHistory(HistoryType::EnemyGuild, 0, then...); });
  ASSERT_FALSE(store.gvgBattleHistory.empty());
  EXPECT_EQ(store.gvgBattleHistory.at(0).isOwnGuild, 0);
  // The second number belongs to no battle here. The call must still be answered without an error,
  // but with success unset.
  for (const int battle : {id, id + 1'000}) {
    const auto check =
        Ask<BattleStatusCheckRes>([=](auto... then) { GvgBattleApi::BattleStatusCheck(battle, then...); });
    EXPECT_EQ(check.success, battle == id);
  }
  const auto points =
      Ask<GetBattleResultRes>([=](auto... then) { GvgBattleApi::GetBattleResultForRealTime(1, id, then...); });
  EXPECT_EQ(points.result.size(), 2u);
  const auto replays = Ask<ReplayListRes>([](auto... then) { GvgBattleApi::GetReplayList(then...); });
  ASSERT_FALSE(replays.replayList.empty());
  EXPECT_EQ(std::pair(replays.replayList.at(0).ownGuildId, replays.replayList.at(0).guildList.size()),
            std::pair(2, size_t{2}));
  const auto report = Ask<ReportVOZChatRes>([](auto... then) { GvgBattleApi::ReportVOZChat("rude", 1'000, then...); });
  EXPECT_FALSE(report.result);

  // Asks the client's model, which is why the loop below has to call GetInfo after the server's
  // clock has moved.
  const auto isAttacked = [] { return Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn().IsRecovery(); };
  // The damage is repeated each second until the client sees its guild in recovery. The loop also
  // ends at second 120, so the ASSERT after it tells success from running out of time.
  for (int second = 6; second < 120 && !isAttacked(); second++) {
    GvgBattleDebugApi::OwnAllDeadDamage();
    GoTo(second);
    GetInfo();
  }
  ASSERT_TRUE(isAttacked());
  const auto wave =
      Ask<GvgBattleGetSpRecoveryWaveInfoRes>([](auto... then) { GvgBattleApi::GetSpRecoveryWaveInfo(then...); });
  EXPECT_GT(wave.gvgSpRecoveryWaveData.normalEnemyCount, 0);
}

// It follows from its beginning and its commands, which are all that is kept.
TEST_F(GuildBattleServer, ABattleGoesOnAsItWasAfterTheServerWasStartedAnew) {
  GetInfo();
  TakeLead();
  Join();
  GoTo(40);
  std::array<std::string, 2> logs;
  server.Run([&](World& world) {
    // The first round reads the log of the battle as it was played, then writes the world out and
    // reads it back. The second round has to get the same log from what was kept.
    for (auto& text : logs) {
      world.SetNow(match.startTime.AddSeconds(40));  // on a busy machine the world is read for more than a second
      for (const auto& line : LogOf(world, {match.gvgDataId})) text += line.Text();
      world.Read(world.Write());
    }
  });
  // Keeps two empty or very short logs from passing as equal.
  EXPECT_GT(logs[0].size(), 1'000u);
  EXPECT_TRUE(logs[0] == logs[1]);
  GoTo(60);
  LogIn("ann");
  EXPECT_EQ(GetInfo(), 0);
  EXPECT_GE(store.gvgBattleGeneral->time, match.startTime.AddSeconds(60));
  EXPECT_LT(store.gvgBattleGeneral->time, match.startTime.AddSeconds(90));  // the clock goes on while Ann logs in
}

// Control follows the connection: Ann leads while she is in the room, the computer takes over when
// she drops out, and joining again gives the lead back without another TakeLead.
TEST_F(GuildBattleServer, TheComputerLeadsWhoeverLosesTheConnection) {
  GetInfo();
  TakeLead();
  Join();
  // Calls GetInfo first, so that the flag is the server's present one and not what the store last
  // held.
  const auto isLed = [&] {
    GetInfo();
    const auto& members = store.gvgBattleGuildMember;
    return (*std::ranges::find_if(members, [](const auto& each) { return each->userId == BriscUserInfoId(); }))->isAi;
  };
  GoTo(3);
  EXPECT_EQ(isLed(), 0);
  client->Close();
  // The relay learns of the closed connection with some delay. If the clock moved on before that,
  // the server could still find her in the room and leave the lead with her.
  ASSERT_TRUE(StepUntil([&] {
    bool isThere = true;
    server.Run([&](World& world) { isThere = world.relay.IsInRoom(store.gvgBattleGeneral->roomId, "ann"); });
    return !isThere;
  }));
  GoTo(4);
  EXPECT_EQ(isLed(), 1);
  Join();
  EXPECT_EQ(isLed(), 0);
}

// Their screen told them again and again that there was no battle, and they couldn't leave it.
TEST_F(GuildBattleServer, WhoIsSentAwayByTheGuildFightsToTheEnd) {
  GetInfo();
  Join();
  // She leaves the guild after joining the battle but before it starts. TakeLead serves as the
  // probe here: a code of 0 means that the server still counts her as a fighter.
  server.Run([](World& world) { Part(world, *FindGuild(world, 2), BriscUserInfoId()); });
  GoTo(5);
  EXPECT_EQ(TakeLead(), 0);
  client->Close();
  Join();  // after a lost connection
  EXPECT_EQ(TakeLead(), 0);
}

TEST_F(GuildBattleServer, BattlesThatNobodyHasPlayedHaveARecordingToo) {
  // The points in the match's record and those from playing its recording must be the same for
  // both sides.
  server.Run([](World& world) {
    const auto matches = MatchesOf(world, 2, world.Now().AddDays(-2));
    ASSERT_FALSE(matches.empty());
    const auto outcome = OutcomeOf(world, {matches[0].gvgDataId});
    EXPECT_EQ(outcome.SideOf(2).guildPoint, matches[0].PointsOf(2));
    EXPECT_EQ(outcome.OpponentOf(2).guildPoint, matches[0].PointsOf(matches[0].OpponentOf(2)));
    EXPECT_FALSE(outcome.SideOf(2).Find(world.FindOrAdd("ann").account.userId)) << "who has joined since";

    // Begun a minute ago and lasting five, so the battle is a fifth of the way through. It already
    // has a log, but asking for its outcome has to fail.
    const Engine::DateTime start = world.Now().AddSeconds(-60);
    ArrangeBattle(world,
                  {{7, 2}, start, start.AddMinutes(5), gvgType::VozQualifier, 1, TeamOf(world, 3), TeamOf(world, 4)});
    EXPECT_TRUE(HasRecording(world, {7, 2}));
    EXPECT_GT(LogOf(world, {7, 2}).size(), 10u);
    EXPECT_THROW(OutcomeOf(world, {7, 2}), ApiError);
  });
}

// Played again from another seed, it goes as differently as by other rules.
TEST_F(GuildBattleServer, AResultStandsWhenTheRulesHaveChangedSince) {
  // Starts the battle, passes its end and leaves time for it to be decided, all without a player
  // joining.
  GoTo(5);
  GoTo(181);
  GoTo(200);
  server.Run([&](World& world) {
    const auto points = [&] {
      const GuildBattleOutcome outcome = OutcomeOf(world, {match.gvgDataId});
      return std::pair(outcome.sideA.guildPoint, outcome.sideB.guildPoint);
    };
    const auto before = points();
    const auto log = [&] {
      std::string text;
      for (const auto& line : LogOf(world, {match.gvgDataId})) text += line.Text();
      return text;
    };
    const std::string logBefore = log();
    std::string kept = world.Write().Write();
    const size_t seed = kept.find("\"seed\":");
    ASSERT_NE(seed, std::string::npos);
    // The searched text, quotes and colon included, is seven characters long, so the 1 lands
    // directly before the number: a seed of 42 becomes 142. The first seed in the text is the one
    // changed.
    kept.insert(seed + 7, "1");
    world.Read(*Engine::Json::Parse(kept));
    // The points must be kept with the battle, as they stay the same while the log is played anew
    // and differs. The second check also proves that the changed seed was that of this battle.
    EXPECT_EQ(points(), before);
    EXPECT_NE(log(), logBefore);
  });
}

TEST_F(GuildBattleServer, ABattleIsWatchedWhileItIsFoughtAndAsAReplay) {
  // Each reader once had the battle fought again, while all others waited.
  const auto seeThatItIsFoughtOnce = [&] {
    server.Run([&](World& world) {
      const std::string collection = fmt::format("GvgHistory_1_{}", match.gvgDataId);
      EXPECT_EQ(MadeDocuments::Of(world, collection), MadeDocuments::Of(world, collection));
    });
  };
  SignIn();
  GetInfo();
  GoTo(29);
  server.Run([&](World& world) { world.SetNow(match.startTime.AddSeconds(30)); });  // its next second is due
  std::vector<DateTime> live;
  const auto listening = GvgBattleApi::ListenFirestoreDelayPlayGvgSituationHistoryJson(
      1, match.gvgDataId, 0, [&](const ReplayGvgSituationHistoryRes& each) {
        live.push_back(each.scheduleDataList.gvgSituationHistory->general->time);
      });
  // The account starts ten seconds before the fight. Seconds -10 to 30, both included, make 41
  // entries, and going on to 33 adds three more for 44.
  ASSERT_TRUE(StepUntil([&] { return live.size() >= 41; }));
  GoTo(33);
  ASSERT_TRUE(StepUntil([&] { return live.size() >= 44; }));
  EXPECT_EQ(live.back(), match.startTime.AddSeconds(33));
  // No two neighbours are equal. Together with the count and the last time, this shows that
  // nothing was sent twice.
  EXPECT_EQ(std::ranges::adjacent_find(live), live.end()) << "a second is told once";
  seeThatItIsFoughtOnce();
  server.Run([](World& world) { world.Read(world.Write()); });  // a server that has started anew repeats nothing
  GetInfo();
  GoTo(36);
  ASSERT_TRUE(StepUntil([&] { return live.back() >= match.startTime.AddSeconds(36); }));
  // Had the restarted server told the earlier seconds again, their times would follow later ones
  // and break the order.
  EXPECT_TRUE(std::ranges::is_sorted(live));
  listening[1]();

  std::string chat;
  // Joins the words and the sender's name, so the wait below is for "Hi" followed by a space.
  GvgBattleApi::ListenFirestoreGvgSupporterChat(1, match.gvgDataId, 2, 0, [&](const auto& message, auto) {
    chat += message.data.at(2) + " " + message.userName;
  });
  EXPECT_EQ(Call([&](auto onSuccess, auto onError) {
              GvgBattleApi::SendToVOZMessage("Hi", 0, 2, 1, match.gvgDataId, 2, 0, onSuccess, onError);
            }),
            0);
  ASSERT_TRUE(StepUntil([&] { return chat.starts_with("Hi "); }));

  // Long after the end, so that what follows reads a finished battle instead of a running one.
  GoTo(300);
  std::optional<GvgReplayBattleContext> context;
  GvgBattleApi::GetFirestoreReplayBattleContext(1, match.gvgDataId, [&](const auto& read) { context = read; });
  ASSERT_TRUE(StepUntil([&] { return context.has_value(); }));
  // A replay begins where the live account did, ten seconds before the start, when the members
  // still have their full health.
  EXPECT_EQ(context->general->time, match.startTime.AddSeconds(-10));
  EXPECT_EQ(context->guild.size(), 2u);
  EXPECT_EQ(context->member.at(0).hp, context->member.at(0).maxHp);

  const auto acts = MakePtr<std::vector<GvgBattleHistoryDataListRes>>();
  const auto situations = MakePtr<std::vector<ReplayGvgSituationHistoryRes>>();
  // The two loads finish independently of each other. Their lists are read once both have reported
  // their end.
  int ends = 0;
  GvgBattleApi::GetFirestoreReplayGvgHistoryJson(1, match.gvgDataId, acts, {}, [&] { ends++; });
  GvgBattleApi::GetFirestoreReplayGvgSituationHistoryJson(1, match.gvgDataId, situations, {}, [&] { ends++; });
  ASSERT_TRUE(StepUntil([&] { return ends == 2; }));
  EXPECT_FALSE(acts->empty());
  EXPECT_TRUE(acts->at(0).history.has_value());
  const auto& last = *situations->back().scheduleDataList.gvgSituationHistory;
  EXPECT_GT(situations->size(), 195u);
  EXPECT_GE(last.gvgHistoryId, 900'000'000);
  // The last situation of the replay must show the same points as the outcome. This relies on its
  // first guild being side A.
  server.Run(
      [&](World& world) { EXPECT_EQ(last.guild.at(0).point, OutcomeOf(world, {match.gvgDataId}).sideA.guildPoint); });
  seeThatItIsFoughtOnce();
}

}  // namespace Standin
