/*
 * Finds the name to show for a present from its type and id. Titles are asked for their own name
 * first, then a table names some types by their kind, then guild goods are looked up as items, and
 * the rest goes to ObjectModel. The first step that yields a name ends the search.
 */
#include "game/view/present_box/PresentName.h"

#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/guild/GuildMstModels.h"
#include "game/model/user/UserTitleModel.h"

namespace Varek::View::PresentBox {

// An empty result means that the type is no title, or that the title has no name.
static std::string TitleName(int objectType, int objectId) {
  if (ObjectModel::IsUserTitleObject(objectType))
    return Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(objectId)->name;
  if (ObjectModel::IsGuildTitleObject(objectType))
    return GuildTitleMstModelRepository::GetByGuildTitleMstId(objectId)->name;
  return "";
}

std::string PresentName(int objectType, int objectId) {
  // An unnamed title goes on to the table below, which has entries for user and guild titles.
  if (const std::string title = TitleName(objectType, objectId); !title.empty()) return title;
  using enum ObjectModel::ObjectType;
  // Holds keys, not finished texts; the text is fetched when a kind matches.
  static constexpr std::pair<ObjectModel::ObjectType, TextKey> kinds[] = {{typeEquipmentSetFrame, {930801}},
                                                                          {chatStamp, {930802}},
                                                                          {typeUserTitle, {930803}},
                                                                          {typeGuildTitle, {930804}},
                                                                          {typeRewardSet, {930401}}};
  for (const auto& [kind, name] : kinds)
    if (objectType == static_cast<int>(kind)) return name();
  // What is for the guild has its name and picture among the items.
  if (ObjectModel::IsGuildItemObject(objectType) || ObjectModel::IsGuildShipPt(objectType))
    return ObjectModel::GetObjectName(static_cast<int>(typeItem), objectId);
  return ObjectModel::GetObjectName(objectType, objectId);
}

}  // namespace Varek::View::PresentBox
