/*
 * Declares data-only rows for a guild gacha, ultimate guild battle rewards, quest maps with their
 * areas and stories, and enemy skill effects. Child rows name their parent by id, for example an
 * area its questMapMstId. The gacha and battle rows describe what is given by objectType and
 * objectId. Only the three gacha structs name a PRIMARY_KEY. Field names are not uniform across
 * the groups, and the macros repeat them exactly as declared, so copy a spelling from the struct
 * itself and not from its neighbour.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

// Tables that belong to the game's layout, and that no server fills today.
namespace Varek::Data::Mst {

// The guild's own gacha: what its box holds, which cards it shows, what a number of draws brings.
struct GuildGachaContentMstRecord : CachedRecordBase {
  // num and limitNum are separate amounts: the first belongs to the object, the second to a limit.
  int guildGachaContentMstId{}, guildGachaMstId{}, objectType{}, objectId{}, num{}, limitNum{};
  bool isPickUp{}, isRare{};
  DateTime createdTime;

  RECORD(GuildGachaContentMstRecord, guildGachaContentMstId, guildGachaMstId, objectType, objectId, num, limitNum,
         isPickUp, isRare, createdTime)
  PRIMARY_KEY(guildGachaContentMstId)
};
struct GuildGachaPickupMstRecord : CachedRecordBase {
  // The ids here are gachaPickupMstId and gachaGachaMstId, without the guildGacha prefix of the
  // structs around it; RECORD and PRIMARY_KEY use the same spelling.
  int gachaPickupMstId{}, gachaGachaMstId{}, objectType{}, objectId{}, pickupSkillType{}, priority{};
  DateTime createdTime;

  RECORD(GuildGachaPickupMstRecord, gachaPickupMstId, gachaGachaMstId, objectType, objectId, pickupSkillType, priority,
         createdTime)
  PRIMARY_KEY(gachaPickupMstId)
};
struct GuildGachaRewardMstRecord : CachedRecordBase {
  // drawNum counts draws and num counts the object: drawNum 10 with num 3 pairs ten draws with
  // three of the object.
  int guildGachaRewardMstId{}, guildGachaMstId{}, drawNum{}, objectType{}, objectId{}, num{};
  DateTime createdTime;

  RECORD(GuildGachaRewardMstRecord, guildGachaRewardMstId, guildGachaMstId, drawNum, objectType, objectId, num,
         createdTime)
  PRIMARY_KEY(guildGachaRewardMstId)
};

// What the ultimate guild battle brings: by rank, by result, by points.
struct GvgUltimateRankingRewardMstRecord : CachedRecordBase {
  // The row holds winPoint and no field for a rank. Apart from its own id it has the same fields
  // as GvgUltimateWinPointRewardMstRecord, so take care not to mix up the two.
  int gvgUltimateRankingRewardMstId{}, gvgEventId{}, winPoint{}, objectType{}, objectId{}, num{};
  // Spelled with a capital C in the three battle structs, unlike createdTime elsewhere.
  DateTime CreatedTime;

  RECORD(GvgUltimateRankingRewardMstRecord, gvgUltimateRankingRewardMstId, gvgEventId, winPoint, objectType, objectId,
         num, CreatedTime)
};
struct GvgUltimateRewardMstRecord : CachedRecordBase {
  // result stands where the other two battle structs have winPoint.
  int gvgUltimateRewardMstId{}, gvgEventId{}, result{}, objectType{}, objectId{}, num{};
  DateTime CreatedTime;

  RECORD(GvgUltimateRewardMstRecord, gvgUltimateRewardMstId, gvgEventId, result, objectType, objectId, num, CreatedTime)
};
struct GvgUltimateWinPointRewardMstRecord : CachedRecordBase {
  int gvgUltimateWinPointRewardMstId{}, gvgEventId{}, winPoint{}, objectType{}, objectId{}, num{};
  DateTime CreatedTime;

  RECORD(GvgUltimateWinPointRewardMstRecord, gvgUltimateWinPointRewardMstId, gvgEventId, winPoint, objectType, objectId,
         num, CreatedTime)
};

// Maps, areas and stories as they were before each character had a road of its own.
struct QuestMapMstRecord : CachedRecordBase {
  int questMapMstId{}, eventFlg{};
  std::string name, description;
  DateTime createdTime;

  RECORD(QuestMapMstRecord, questMapMstId, eventFlg, name, description, createdTime)
};
struct QuestAreaMstRecord : CachedRecordBase {
  // questMapMstId places the area in a map; several areas can share one map.
  int questAreaMstId{}, questMapMstId{};
  std::string name, assetBundleName, bgResourceName, bgm, description;
  DateTime createdTime;

  RECORD(QuestAreaMstRecord, questAreaMstId, questMapMstId, name, assetBundleName, bgResourceName, bgm, description,
         createdTime)
};
struct QuestStoryMstRecord : CachedRecordBase {
  // A story hangs on the map, not on an area, and storyNo orders its lines.
  int questStoryMstId{}, questMapMstId{}, storyNo{};
  std::string storyText;
  int locationType{}, characterType{}, kavriMemberMstId{}, emotionType{};
  std::string voice;
  DateTime createdTime;

  RECORD(QuestStoryMstRecord, questStoryMstId, questMapMstId, storyNo, storyText, locationType, characterType,
         kavriMemberMstId, emotionType, voice, createdTime)
};

// The effects of enemies' skills, by element.
struct QuestEnemyEffectMstRecord : CachedRecordBase {
  // One effect name for each row, tied to a skill through skillMstId.
  int questEnemyEffectMstId{}, kind{}, skillMstId{};
  std::string effectName;

  RECORD(QuestEnemyEffectMstRecord, questEnemyEffectMstId, kind, skillMstId, effectName)
};
struct QuestEnemySkillEffectResourceMstRecord : CachedRecordBase {
  int questEnemySkillEffectResourceMstId{};
  // One column for each element, so a lookup has to choose the field and not the row. The row has
  // no skillMstId.
  std::string noElementEffectName, fireElementEffectName, waterElementEffectName, windElementEffectName;

  RECORD(QuestEnemySkillEffectResourceMstRecord, questEnemySkillEffectResourceMstId, noElementEffectName,
         fireElementEffectName, waterElementEffectName, windElementEffectName)
};

}  // namespace Varek::Data::Mst
