/*
 * Maps an object type to the functions that give the name and the pictures of such a thing.
 * RewardKind::Of only picks function pointers; masters are read and sprites loaded when the caller
 * invokes one with an id. Names come back at once, pictures as routines to be awaited. The two
 * sides lean on each other: ObjectModel::GetObjectName calls Of, and the functions here take the
 * message for a missing master and the test for units from ObjectModel.
 */
#include "game/model/common/RewardKind.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/asset_bundle/guild_title/GuildTitleAssetLoader.h"
#include "game/asset_bundle/guildship/GuildshipIconAssetLoader.h"
#include "game/asset_bundle/user_title/UserTitleAssetLoader.h"
#include "game/config/ObjectType.h"
#include "game/global/language/TextKey.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/reward/RewardSetMstModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::Model::Common {

using namespace Data::Mst;

namespace {

using Picture = RoutineOf<SpritePtr>;
using Pictures = LocalImageAssetProvider;

// The record type follows from the key column, so a caller names only the column. The result tests
// false when no row has the id.
template <class Record>
Mst::MstModel<Record> Find(int Record::* key, int id) {
  return Mst::MstRepository<Mst::MstModel<Record>>::GetBy(key, id);
}

// keyName serves only the message, so that the text shows which kind of id was not found.
template <class Record>
std::string NameIn(int Record::* key, std::string_view keyName, int id) {
  const auto master = Find(key, id);
  return master ? master->name : ObjectModel::GetErrorMessage(keyName, id);
}

std::string ItemName(int id) { return NameIn(&ItemMstRecord::itemMstId, "itemMstId", id); }
std::string CardName(int id) { return NameIn(&CardMstRecord::cardMstId, "cardMstId", id); }
std::string JobName(int id) { return NameIn(&CharacterMstRecord::characterMstId, "characterMstId", id); }
std::string ShipPartsName(int id) {
  return NameIn(&GuildShipPartsMstRecord::guildShipPartsMstId, "guildShipPartsMstId", id);
}
std::string ShipSeriesName(int id) {
  return NameIn(&GuildShipSeriesMstRecord::guildShipSeriesMstId, "guildShipSeriesMstId", id);
}
// A unit takes the name of the job that its master points to. Either master can be missing, and
// the message tells which: battleCharacterMultipleMstId for the unit itself, characterMstId for
// its job.
std::string UnitName(int id) {
  const auto unit = Find(&BattleCharacterMultipleMstRecord::battleCharacterMultipleMstId, id);
  return unit ? JobName(unit->characterMstId) : ObjectModel::GetErrorMessage("battleCharacterMultipleMstId", id);
}

// What has no name of its own is called by its kind.
template <int textKey>
std::string Word(int) {
  // The unnamed id is there to give this the signature of RewardKind::name. The text number is a
  // template argument because a plain function pointer can't carry a captured value.
  return TextKey{textKey}();
}
// Unlike NameIn, this gives no error message: a missing master reads as a blank record, so it ends
// at the word for the kind just as an empty name does.
template <auto key, int textKey>
std::string NameOrWord(int id) {
  const std::string name = Find(key, id).OrBlank().name;
  return name.empty() ? Word<textKey>(id) : name;
}

Picture ItemIcon(int id) { return ChatAssetLoader::LoadItemOrStampSprite(ItemMstModelRepository::GetByItemMstId(id)); }
Picture CardIcon(int id) { return CardAssetLoader::LoadCardSSprite(CardMstModelRepository::GetByCardMstId(id)); }
Picture LargeCard(int id) { return CardAssetLoader::LoadCardLSprite(CardMstModelRepository::GetByCardMstId(id)); }
Picture JobIcon(int id) {
  return CharacterAssetLoader::LoadCharacterIconSprite(CharacterModelRepository::GetByCharacterMstId(id));
}
Picture UnitIcon(int id) {
  // Goes by way of the job, as UnitName does. A missing unit doesn't stop here but passes the
  // blank record's job id on.
  return JobIcon(Find(&BattleCharacterMultipleMstRecord::battleCharacterMultipleMstId, id).OrBlank().characterMstId);
}
Picture SetIcon(int id) {
  const auto set = Find(&RewardSetMstRecord::setMstId, id);
  // Without a master there is no bundle to ask for, so the routine ends with a null sprite before
  // any load. A resourceName of "12" loads the sprite "RewardSet12".
  if (!set) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(set->assetBundleName, "RewardSet" + set->resourceName);
}
Picture StampIcon(int id) {
  return ChatAssetLoader::LoadStampSprite(ChatStampMstModelRepository::GetByChatStampMstId(id));
}
Picture UserTitleIcon(int id) {
  return UserTitleAssetLoader::LoadUserTitleSprite(User::UserTitleMstModelRepository::GetByUserTitleMstId(id));
}
Picture GuildTitleIcon(int id) {
  return GuildTitleAssetLoader::LoadGuildTitleSprite(GuildTitleMstModelRepository::GetByGuildTitleMstId(id));
}
// Wraps a getter that returns at once in a routine, so that callers can await built-in images in
// the same way as loaded ones.
template <SpritePtr (*find)()>
Picture BuiltIn(int) {
  co_return find();
}

}  // namespace

// Rows with two functions get their icon as largePicture through the default in the struct. Cards
// and crystals are the ones that name a larger picture.
RewardKind RewardKind::Of(int objectType) {
  switch (static_cast<ObjectType>(objectType)) {
    // The four types share itemMstId as their key, so the id of a guild item or of GuildShipPt is
    // looked up among the items too.
    case ObjectType::Item:
    case ObjectType::RareItem:
    case ObjectType::GuildItem:
    case ObjectType::GuildShipPt: return {ItemName, ItemIcon};
    case ObjectType::Card:
    case ObjectType::RareCard: return {CardName, CardIcon, LargeCard};
    case ObjectType::Money: return {Word<20800>, BuiltIn<Pictures::GetGoldImage>};
    case ObjectType::CurrentCoin:
    case ObjectType::FreeCoin:
    case ObjectType::CompensationFreeCoin:
      return {Word<20975>, BuiltIn<Pictures::GetCrystalImage>, BuiltIn<Pictures::GetCrystalLargeImage>};
    case ObjectType::BattleCharacterMultiple:
      // While units aren't available this falls through to the row for jobs, which reads the id as
      // a characterMstId. The order of the two cases matters for that.
      if (ObjectModel::IsBattleCharacterMultiple(objectType)) return {UnitName, UnitIcon};
      [[fallthrough]];
    case ObjectType::Character: return {JobName, JobIcon};
    case ObjectType::RewardSet: return {Word<930401>, SetIcon};
    case ObjectType::EquipmentSetFrame: return {Word<930801>, BuiltIn<Pictures::GetAddEquipmentSetFrameIconImage>};
    case ObjectType::ChatStamp: return {NameOrWord<&ChatStampMstRecord::chatStampMstId, 930802>, StampIcon};
    case ObjectType::typeUserTitle: return {NameOrWord<&UserTitleMstRecord::userTitleMstId, 930803>, UserTitleIcon};
    case ObjectType::typeGuildTitle: return {NameOrWord<&GuildTitleMstRecord::guildTitleMstId, 930804>, GuildTitleIcon};
    case ObjectType::GuildShipParts: return {ShipPartsName, GuildshipIconAssetLoader::LoadGuildShipPartsIconSprite};
    case ObjectType::GuildShipPartsSeries:
      return {ShipSeriesName, GuildshipIconAssetLoader::LoadGuildShipSeriesIconSprite};
    // These are listed in place of a default, so that a compiler can warn when ObjectType gains a
    // member without a row. They leave the switch and get the empty row below, as does a number
    // that is no member at all.
    case ObjectType::RoomItem:
    case ObjectType::Pickup:
    case ObjectType::RareRoomItem: break;
  }
  // Type 0 is left out of the warning. The row still holds functions that can be called: the name
  // is empty and the picture routine ends with a null sprite, so callers needn't test the
  // pointers.
  if (objectType != 0) Log::Warning("不明のオブジェクトタイプ : {}", objectType);
  return {[](int) { return std::string(); }, BuiltIn<[] { return SpritePtr(); }>};
}

}  // namespace Varek::Model::Common
