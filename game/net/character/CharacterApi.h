/*
 * Declares the calls about the player's characters together with their requests and answers. Each
 * StoringCall ties an address to its answer type, its request type if it has one, and the local
 * tables whose old rows must go when the answer comes. Those tables are either refilled by the
 * answer itself, as with the lists, or hold data that the change made stale, as with the decks.
 * Many answers embed GetCharacterDataRes, so the optional record inside it has to be tested there
 * as well.
 */
#pragma once
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Character {

using Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord;
using Data::Character::CharacterDataRecord;
using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

// Shared by PreCharacterLimitBreak, CharacterLimitBreak and CharacterAwakening, so a field added
// for one of them is sent by all three.
struct CharacterCommonReq {
  int characterMstId{};
  RECORD(CharacterCommonReq, characterMstId)
};

struct GetCharacterDataRes {
  std::optional<CharacterDataRecord> characterData;  // none in a refusal
  // Also false when there is no character, so it means something only once characterData is known
  // to be set.
  bool isWeaponTypeFront{};
  RECORD(GetCharacterDataRes, characterData, isWeaponTypeFront)
};

struct GetCharacterDataListRes {
  std::vector<CharacterDataRecord> characterDataList;
  RECORD(GetCharacterDataListRes, characterDataList)
};

// What a limit break asks for, and whether the player has each.
struct CharacterLevel {
  bool success{};
  int maxLevel{};
  RECORD(CharacterLevel, success, maxLevel)
};
struct CharacterItem {
  bool success{};
  int itemMstId{}, num{};
  RECORD(CharacterItem, success, itemMstId, num)
};
struct CharacterMoney {
  bool success{};
  int requireCost{};
  RECORD(CharacterMoney, success, requireCost)
};
// There is no overall flag: the limit break is covered only if all three parts have success. With
// true, true and false for level, item and money, money alone is lacking, and requireCost tells
// the amount asked for.
struct PreCharacterLimitBreakRes {
  CharacterLevel level;
  CharacterItem item;
  CharacterMoney money;
  RECORD(PreCharacterLimitBreakRes, level, item, money)
};

struct CharacterLimitBreakRes {
  bool success{};
  int costMoney{};
  std::optional<UserDataRecord> userData;
  // The wrapper is always there but its record may not be: test characterData.characterData before
  // using it.
  GetCharacterDataRes characterData;
  std::vector<ItemDataRecord> itemDataList;
  RECORD(CharacterLimitBreakRes, success, costMoney, userData, characterData, itemDataList)
};

struct AddCharacterPointReq {
  int characterMstId{}, addPoint{};
  RECORD(AddCharacterPointReq, characterMstId, addPoint)
};
// Also the answer of UpdateAvatarCharacterMstId, through an alias, so it has to keep fitting both
// calls.
struct AddCharacterPointRes {
  bool success{};
  std::optional<UserDataRecord> userData;
  GetCharacterDataRes characterData;
  RECORD(AddCharacterPointRes, success, userData, characterData)
};

struct UpdateCharacterStoryStepReq {
  int characterMstId{}, step{};
  RECORD(UpdateCharacterStoryStepReq, characterMstId, step)
};
struct UpdateCharacterStoryStepRes {
  bool success{};
  GetCharacterDataRes characterData;
  RECORD(UpdateCharacterStoryStepRes, success, characterData)
};

struct UpdateAvatarCharacterMstIdReq {
  // The first id is the character being changed and the second the avatar's. Both are ints, so a
  // swapped pair compiles.
  int characterMstId{}, avatarCharacterMstId{};
  RECORD(UpdateAvatarCharacterMstIdReq, characterMstId, avatarCharacterMstId)
};
using UpdateAvatarCharacterMstIdRes = AddCharacterPointRes;

struct GetCharacterBonusDataRes {
  Data::User::UserCharacterBonusData userCharacterBonusData;
  RECORD(GetCharacterBonusDataRes, userCharacterBonusData)
};

struct GetCharacterMultpleCharacterDataListRes {
  std::vector<BattleCharacterMultipleDataRecord> battleCharacterMultipleDataList;
  RECORD(GetCharacterMultpleCharacterDataListRes, battleCharacterMultipleDataList)
};

struct GetJobLevelBonusDetailRes {
  // maxJobLevelTotal starts at 0, so a progress computed as jobLevelTotal / maxJobLevelTotal needs
  // a check for zero first.
  int jobLevelTotal{}, maxJobLevelTotal{}, hpRateJobLevelBonus{}, attackRateJobLevelBonus{},
      magicAttackRateJobLevelBonus{}, defenceRateJobLevelBonus{}, magicDefenceRateJobLevelBonus{};
  RECORD(GetJobLevelBonusDetailRes, jobLevelTotal, maxJobLevelTotal, hpRateJobLevelBonus, attackRateJobLevelBonus,
         magicAttackRateJobLevelBonus, defenceRateJobLevelBonus, magicDefenceRateJobLevelBonus)
};

// Carries no success flag; userData and the record inside characterData have to be tested one by
// one.
struct CharacterAwakeningRes {
  int afterAwakeningLevel{};
  std::vector<ItemDataRecord> itemDataList;
  GetCharacterDataRes characterData;
  std::optional<UserDataRecord> userData;
  RECORD(CharacterAwakeningRes, afterAwakeningLevel, itemDataList, characterData, userData)
};

// The player's jobs. Levels and awakenings change the totals of the decks, which are then fetched again.
struct CharacterApi {
  // The answer is a whole list, so the old rows are cleared; otherwise characters missing from it
  // would stay in the table.
  static constexpr StoringCall<GetCharacterDataListRes> GetCharacterDataList{"/api/character/get_character_data_list",
                                                                             tablesOf<CharacterDataRecord>};
  // Takes the same request as CharacterLimitBreak, so one CharacterCommonReq can serve for the
  // preview and then for the real call.
  static constexpr StoringCall<PreCharacterLimitBreakRes, CharacterCommonReq> PreCharacterLimitBreak{
      "/api/character/pre_character_limit_break"};
  // Names no table, unlike AddCharacterPoint and CharacterAwakening, so the stored decks remain.
  static constexpr StoringCall<CharacterLimitBreakRes, CharacterCommonReq> CharacterLimitBreak{
      "/api/character/character_limit_break"};
  // The answer has no decks in it: once they are cleared, the table stays empty until something
  // fetches them.
  static constexpr StoringCall<AddCharacterPointRes, AddCharacterPointReq> AddCharacterPoint{
      "/api/character/add_character_point", tablesOf<Data::Deck::DeckDataRecord>};
  static constexpr StoringCall<UpdateCharacterStoryStepRes, UpdateCharacterStoryStepReq> UpdateCharacterStoryStep{
      "/api/character/update_character_story_step"};
  static constexpr StoringCall<UpdateAvatarCharacterMstIdRes, UpdateAvatarCharacterMstIdReq> UpdateAvatarCharacterMstId{
      "/api/character/updateAvatarCharacterMstId"};
  // Its table has no key, so the old row has to go.
  static constexpr StoringCall<GetCharacterBonusDataRes> GetCharacterBonusData{
      "/api/character/get_character_bonus_data", tablesOf<Data::User::UserCharacterBonusData>};
  // Clears the table its own answer refills, so that rows the server no longer lists disappear.
  static constexpr StoringCall<GetCharacterMultpleCharacterDataListRes> GetBattleCharacterMultipleDataList{
      "/api/character/get_battle_character_multiple_data_list", tablesOf<BattleCharacterMultipleDataRecord>};
  static constexpr StoringCall<GetJobLevelBonusDetailRes> GetJobLevelBonusDetail{
      "/api/character/get_job_level_bonus_detail"};
  static constexpr StoringCall<CharacterAwakeningRes, CharacterCommonReq> CharacterAwakening{
      "/api/character/character_awakening", tablesOf<Data::Deck::DeckDataRecord>};
};

}  // namespace Varek::Net::Http::Character

namespace Varek {
using Net::Http::Character::CharacterApi;
}
