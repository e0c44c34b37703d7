/*
 * Puts together the profile that one player sees of another, whether that is a player with an
 * account, a support member or a sample player. Accounts are read from their main deck, board and
 * chosen flag. For the others, who have no such data, the values are derived from level, total
 * power and user id, so that the same id gives the same profile each time. ProfileOf gathers all
 * of this, with StrengthOf choosing the source of the battle values.
 */
#include "standin/player/Profiles.h"

#include <algorithm>

#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/card/CardTypes.h"
#include "game/net/user/UserApi.h"
#include "standin/SampleTexts.h"
#include "standin/card/Decks.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Guides.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using Data::Mst::CardMstRecord;
using Data::Mst::CharacterMstRecord;

// The flag that the player has chosen for the profile.
struct ProfileFlag {
  int numericCountryCode{};  // 0: the flag of no country
  // Tells the choice of no flag, which is also 0, from a player who hasn't chosen.
  bool isChosen{};
  RECORD(ProfileFlag, numericCountryCode, isChosen)
};

namespace {

// One of the released cards that fit; which one depends on the number.
int AnyCard(World& world, int number, auto fits) {
  // The remainder picks the card: with 5 that fit, number 12 takes the one at index 2. The number
  // must not be negative. 0 when none fits; a change of the master data may change the pick.
  std::vector<int> ids;
  for (const auto& card : world.Master().All<CardMstRecord>())
    if (fits(card)) ids.push_back(card.cardMstId);
  return ids.empty() ? 0 : ids[number % ids.size()];
}

// Splits the total power into four values. The user id shifts the shares: an id divisible by 4 has
// 30, 26, 24 and 20 percent from attack to magic defence, the next id 26, 24, 20 and 30. Dividing
// by 100 first keeps the product small, and drops what is below a full hundred.
Strength StrengthOf(World& world, const SamplePlayerRecord& sample) {
  constexpr int shares[] = {30, 26, 24, 20};  // in 100
  const auto share = [&](int part) { return sample.totalPower / 100 * shares[(sample.userId + part) % 4]; };
  const auto* job = world.Master().Find(&CharacterMstRecord::characterMstId, sample.characterMstId);
  // Without a master for the character nothing fits, and the weapon's id becomes 0.
  const auto isTheirWeapon = [&](const CardMstRecord& card) {
    return job && card.cardType == static_cast<int>(CardType::Weapon) && card.cardDetailType == job->favoriteWeapon;
  };
  // Ids divisible by 3 show no nightmare, so that not all sample players have one.
  const auto isNightmare = [](const CardMstRecord& card) { return card.cardType == static_cast<int>(CardType::Art); };
  return {.characterMstId = sample.characterMstId,
          .jobLevel = sample.level,
          .totalPower = sample.totalPower,
          .attack = share(0),
          .defence = share(1),
          .magicAttack = share(2),
          .magicDefence = share(3),
          .maxHp = MaxHpOfRank(world.Master(), sample.level),
          .weaponCardMstId = AnyCard(world, sample.userId, isTheirWeapon),
          .nightmareCardMstId = sample.userId % 3 ? AnyCard(world, sample.userId, isNightmare) : 0};
}

// All values come from the main deck, as ReadDeck totals them. A deck without slots of a type
// gives 0 for that card.
Strength StrengthOf(Player& player) {
  const EquippedDeck deck = ReadDeck(player, MainDeckOf(player).deckDataId);
  const auto firstOf = [&](DeckSlotType type) {
    const auto slots = deck.SlotsOf(type);
    return slots.empty() ? 0 : slots[0].card.cardMstId;
  };
  return {.characterMstId = deck.job.characterMstId,
          .jobLevel = deck.job.level,
          .totalPower = deck.totals.totalPower,
          .attack = deck.totals.attackTotalPower,
          .defence = deck.totals.defenceTotalPower,
          .magicAttack = deck.totals.magicAttackTotalPower,
          .magicDefence = deck.totals.magicDefenceTotalPower,
          .maxHp = deck.totals.maxHp,
          .weaponCardMstId = firstOf(DeckSlotType::MainWeapon),
          .nightmareCardMstId = firstOf(DeckSlotType::MainArt)};
}

// What the board of a sample player's character has come to by that level. No board has more of these two.
Data::CharacterBoard::CharacterBoardBonusDataListRecord BoardBonusAt(int level) {
  // Levels below 15 have neither. From 15 the quest reduction is 1, from 30 it is 2 and the gvg
  // reduction is 1; std::min holds them there for higher levels.
  return {.gvgSpReductionLevel = std::min(level / 30, 1), .questSpReductionLevel = std::min(level / 15, 2)};
}

// Whoever has no account shows the country of their guild settings. A player shows the chosen
// flag, and before any choice the country that is stored for them.
int FlagOf(World& world, int userId) {
  Player* player = world.Find(userId);
  if (!player) return GuildSettingsOf(world, userId).guildCountryCode;
  const auto& flag = player->One<ProfileFlag>();
  // What was chosen in earlier versions is without the mark.
  if (flag.isChosen || flag.numericCountryCode) return flag.numericCountryCode;
  return player->One<Net::Http::User::UserCountryRes>().numericCountryCode;
}

// Sample players have no words of their own.
std::string SampleComment(const Player& reader, int userId) {
  // The remainder of the user id picks the line, so a sample player says the same at each visit,
  // in the reader's language. The count follows the array when lines are added.
  constexpr const char* comments[] = {"Nice to meet you!",
                                      "No soup before the match.",
                                      "We polish our own lanterns.",
                                      "The owl says hello. It says that to everybody.",
                                      "Wait, I am looking for my other boot.",
                                      "I have one lantern too many. Who wants it?",
                                      "My sword is at the smith's. I can bring a ladle."};
  return Translated(reader, comments[userId % std::size(comments)]);
}

}  // namespace

// An account comes first, but only once it has a deck, since the main deck is what gets read. Then
// come support members and the other sample players. An unknown id gives an empty Strength and no
// error, which lets ProfileOf ask before it has checked the user.
Strength StrengthOf(World& world, int userId) {
  if (Player* player = world.Find(userId); player && !DecksOf(*player).empty()) return StrengthOf(*player);
  if (const auto support = FindSupportMember(world, userId)) return StrengthOf(world, *support);
  const auto* sample = FindSamplePlayer(world, userId);
  return sample ? StrengthOf(world, *sample) : Strength();
}

int MaxHpOfRank(MasterData& master, int level) {
  // A level without a master row gets 1000.
  const auto* rank = master.Find(&Data::Mst::UserLevelupMstRecord::level, level);
  return rank ? rank->maxHp : 1000;
}

// The mark is set for 0 too, so that choosing no flag isn't taken for no choice.
void ChooseFlag(Player& player, int numericCountryCode) { player.One<ProfileFlag>() = {numericCountryCode, true}; }

Net::Http::Profile::GetVarekProfileDataRes ProfileOf(Player& asker, int userId) {
  World& world = asker.world;
  const Strength strength = StrengthOf(world, userId);
  const auto user = FindUser(world, userId);
  // Has to come before the lines that read user, which is empty for an unknown id.
  Require(user.has_value(), "There is no such player.");
  Player* player = world.Find(userId);
  StoredGuild* guild = GuildOf(world, userId);
  // Without a guild the role is 0, and guild stays null, which each guild field below checks for
  // itself.
  const int role = guild ? guild->RoleOf(userId) : 0;
  // A player's own board for the character of the main deck; for the others, one that fits their
  // level.
  const auto board = player ? BoardBonusOf(*player, strength.characterMstId) : BoardBonusAt(user->level);
  // A null player means that there is no account: the comment is then a sample one, and the guild
  // is available unless this is a support member. For an account the flag t01 decides, asked
  // through MiniTutorialsOf so that a new player has their first flags by then.
  return {.userId = userId,
          .userName = user->name,
          .level = user->level,
          .currentUserTitleMstId = user->currentUserTitleMstId,
          .currentJobMstId = user->currentJobMstId,
          .currentCharacterMstId = strength.characterMstId,
          .playerId = user->playerId,
          .comment = player ? std::string(user->comment) : SampleComment(asker, userId),
          .relationship = RelationShipText(RelationOf(asker, userId)),
          .targetRelationship = RelationShipText(RelationBack(asker, userId)),
          .guildDataId = guild ? guild->Id() : 0,
          .isGuildAvailable = player ? MiniTutorialsOf(*player).t01 : !FindSupportMember(world, userId),
          .isJoinGuild = guild != nullptr,
          .isGuildMaster = role == guildMasterRole,
          .isGuildSubMaster = role == guildSubMasterRole,
          .guildName = guild ? guild->data.guildName : "",
          .gvgWin = user->gvgWin,
          .gvgLose = user->gvgLose,
          .totalPower = strength.totalPower,
          .attackTotalPower = strength.attack,
          .defenceTotalPower = strength.defence,
          .magicAttackTotalPower = strength.magicAttack,
          .magicDefenceTotalPower = strength.magicDefence,
          .questSpReductionLevel = board.questSpReductionLevel,
          .gvgSpReductionLevel = board.gvgSpReductionLevel,
          .maxHp = strength.maxHp,
          .appealWeaponCardMstId = strength.weaponCardMstId,
          .appealNightmareCardMstId = strength.nightmareCardMstId,
          .numericCountryCode = FlagOf(world, userId)};
}

}  // namespace Standin
