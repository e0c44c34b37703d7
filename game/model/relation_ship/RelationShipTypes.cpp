/*
 * Translates between the relation enums and the server's words through one table. A word's index
 * is the enum's value, so the table and both enums must keep the same order: "FRIEND" is found at
 * 2, which is Friend.
 */
#include "game/model/relation_ship/RelationShipTypes.h"

#include <algorithm>
#include <string>

namespace Varek::Model::RelationShip {

static constexpr const char* texts[] = {"FOLLOW", "FOLLOWED", "FRIEND", "BLOCK", "NONE"};

const char* RelationShipText(RelationShipEnum relation) { return texts[static_cast<int>(relation)]; }

RelationShipStatusEnum ParseRelationShip(std::string_view text) {
  const auto found = std::find(std::begin(texts), std::end(texts), text);
  return found == std::end(texts) ? RelationShipStatusEnum::None : RelationShipStatusEnum(found - texts);
}

RelationShipStatusEnum ParseRelationShipIgnoringCase(std::string_view text) {
  std::string capitals(text);
  // Only the letters a to z change, so "Follow" becomes "FOLLOW".
  for (char& letter : capitals)
    if (letter >= 'a' && letter <= 'z') letter += 'A' - 'a';
  return ParseRelationShip(capitals);
}

}  // namespace Varek::Model::RelationShip
