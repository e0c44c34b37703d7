/*
 * Puts the smallest and the largest int into the calls of the API and the commands of battles,
 * each of which must answer or refuse with an ApiError. SetUp keeps one world in a guild's battle
 * and one in a quest's, and collects ids from them. Fill makes requests of these ids, and Try puts
 * the state back and runs the call. Each call is first made with ordinary values, then with one
 * number changed at a time.
 */
#include <limits>
#include <set>

#include "engine/data/Json.h"
#include "engine/data/Number.h"
#include "engine/data/RecordJson.h"
#include "standin/guild/Guilds.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest_battle/Battle.h"
#include "standin/relay/RelayCommand.h"
#include "standin/shop/Purse.h"
#include "tests/standin/guild/GuildMatchFixture.h"

namespace Standin {

using namespace Engine;

namespace {

// By which the player's things are known: {"cardDataId": 12}.
using Ids = std::map<std::string, int64_t, std::less<>>;

// Goes through lists and members alike. The first positive value found for a name stays, as
// emplace doesn't overwrite. So the player's own ids win over those of the guild and the match,
// and a "UserId" set beforehand is kept.
void Collect(const Json& json, Ids& ids) {
  for (const Json& item : json.Items()) Collect(item, ids);
  for (const auto& [name, value] : json.Members()) {
    if (value.Int64() > 0) ids.emplace(name, value.Int64());
    Collect(value, ids);
  }
}

// With these ids, or with one number everywhere.
void Fill(const ValueType& type, void* value, const Ids& ids, std::optional<int64_t> number = {},
          std::string_view name = {}) {
  switch (type.kind) {
    case Kind::Record:
      for (const Field& field : *type.record) Fill(*field.type, field.In(value), ids, number, field.name);
      break;
    case Kind::Array:
    case Kind::List:
    case Kind::Optional: Fill(*type.element, type.Resize(value, 1).first, ids, number, name); break;
    case Kind::Text: *static_cast<std::string*>(value) = "any"; break;
    default:
      UseNumber(type.kind, value, [&]<class T>(T& field) {
        using Limits = std::numeric_limits<T>;
        // A list's element is filled under the list's name, so "cardDataIdList" looks for
        // "cardDataId". An unknown "targetUserId" falls back on "UserId", another member's, and
        // whatever else is unknown becomes 1.
        auto id = ids.find(name.substr(0, name.rfind("List")));
        if (id == ids.end() && name.ends_with("UserId")) id = ids.find("UserId");
        const int64_t chosen = number.value_or(id == ids.end() ? 1 : id->second);
        // The number is brought into the field's range: the smallest int becomes 0 in an unsigned
        // field. Booleans and fractions stay as they were created.
        if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>)
          field = static_cast<T>(std::clamp<int64_t>(chosen, Limits::min(), Limits::max()));
      });
  }
}

struct AnyNumberTest : GuildMatchFixture {
  // Once on the ship, where her guild fights, and once in a quest's battle.
  void SetUp() override {
    GoTo(1);
    server.Run([](World& world) { GuildBattle::Perform(*world.Find("ann"), GuildBattle::CommandType::Join); });
    GoTo(30);
    server.Run([this](World& world) {
      Player& ann = ReturningPlayer(world, "ann");
      UserDataOf(ann).money = 1'000'000;
      ChangeGems(ann, 100'000, "Test");
      StoredGuild& guild = *GuildOf(ann);
      guild.FindMember(ann.account.userId)->guildRoleMstId = Varek::guildMasterRole;
      ids["UserId"] = guild.members.front().userId;  // of another
      Collect(ann.Write(), ids);
      Collect(ToJson(guild), ids);
      Collect(ToJson(match), ids);
      // Kept before the quest's battle is opened, so that this world has none.
      atGuildBattle = world.Write();
      QuestBattle::Battle& battle = QuestBattle::OpenBattle(ann, {.questStageMstId = 1});
      QuestBattle::Moment moment{battle, world.Master(), world.Now()};
      StartWave(moment, battle.WaveMstId());
      atQuestBattle = world.Write();
    });
  }

  // False when it was refused.
  bool Try(World& world, const std::string& path, const std::function<void(Player&)>& call) {
    const Json& start = path.find("quest") == path.npos ? atGuildBattle : atQuestBattle;
    // The world is read anew only when the path changes, as that takes time. Between calls of one
    // path just the player's records are put back, from the first player in the saved world.
    if (std::exchange(lastPath, path) != path || !world.Find("ann")) world.Read(start);  // or she has been deleted
    Player& ann = *world.Find("ann");
    static_cast<Shelf&>(ann) = Shelf(start["players"][size_t{0}]["records"]);
    world.SetNow(match.startTime.AddSeconds(30));  // on a busy machine her hand would be played meanwhile
    try {
      call(ann);
      return true;
    } catch (const ApiError&) {
      return false;
    }
  }

  std::string lastPath;
  Ids ids;
  Json atGuildBattle, atQuestBattle;
};

constexpr int numbers[] = {std::numeric_limits<int>::min(), std::numeric_limits<int>::max()};

}  // namespace

// Each in turn in a call whose others are ids that the player knows. The sanitizer ends the program when a number
// overflows.
TEST_F(AnyNumberTest, IsAnsweredOrRefusedInEachCall) {
  server.Run([&](World& world) {
    int answered = 0;
    for (const auto& [path, handler] : Handler::All()) {
      if (path.starts_with("/api/test/")) continue;
      const auto call = [&](const Field* field = nullptr, int number = 0) {
        const auto request = handler->requestType.Create();
        Fill({.kind = Kind::Record, .record = &handler->requestType}, request.get(), ids);
        // Overwrites this one field, with all that lies inside it, and leaves the ids in the
        // others.
        if (field) Fill(*field->type, field->In(request.get()), {}, number);
        return Try(world, path, [&](Player& ann) {
          handler->Answer(Pack(request.get(), handler->requestType, PackedBy::Client), ann);
        });
      };
      answered += call();
      for (const Field& field : handler->requestType)
        for (const int number : numbers) call(&field, number);
    }
    EXPECT_GT(answered, 350);  // of those without such a number: the others come past the first questions, too
  });
}

TEST_F(AnyNumberTest, IsCarriedOutOrRefusedInEachCommandOfABattle) {
  // Expects that at least one card is active, as the result of the search isn't checked.
  const auto cardInHand = [](const auto& fighter) {
    const auto isThere = [](const auto& card) { return card.Is(StatusType::Active); };
    return std::ranges::find_if(fighter.cards, isThere)->cardDataId;
  };
  server.Run([&](World& world) {
    std::string usual;
    for (const auto& [known, id] : ids) usual += fmt::format("&{}={}", known, id);
    std::set<std::string> carriedOut;
    for (const auto& [path, command] : RelayCommand::All()) {
      const auto call = [&](std::string query) {
        // With the path forgotten, Try reads the whole world again before each call.
        lastPath.clear();  // an attack has to wait for the one before
        return Try(world, path, [&](Player& ann) {
          const int card = path.find("quest") == path.npos
                               ? cardInHand(GuildBattle::FighterIn(GuildBattle::BattleOf(ann), ann))
                               : cardInHand(QuestBattle::BattleOf(ann)->party.front());
          query += fmt::format("&cardDataId={}", card) + usual;
          command->run({{.path = path, .query = query, .uuid = "ann"}, ann});
        });
      };
      if (call("")) carriedOut.insert(path);
      for (const char* name : {"cardDataId", "ownTargetMemberRank", "enemyTargetMemberRank", "enemyTargetMemberRanks",
                               "targetUserId", "deckDataId", "artId"})
        for (const int number : numbers) call(fmt::format("{}={}", name, number));
    }
    // If these were refused with ordinary values, too, their refusal of the extreme numbers would
    // show nothing.
    for (const std::string path : {"gvg/attack_player", "gvg/attack_player_multi", "gvg/skill_exec_player",
                                   "quest_battle/attack_player_multi", "quest_battle/skill_exec_player"})
      EXPECT_TRUE(carriedOut.contains("/json/" + path)) << path << " is refused without such a number, too";
  });
}

}  // namespace Standin
