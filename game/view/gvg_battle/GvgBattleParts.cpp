/*
 * Looks up the localized names of weapon kinds, and places and fills the banner for a sunk ship.
 */
#include "game/view/gvg_battle/GvgBattleParts.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::GvgBattle {

static constexpr float cutinHeight = 135;

std::string NameOfWeaponKind(int kind) {
  static constexpr std::pair<int, const char*> names[] = {{20192, "楽器"}, {20842, "魔書"}, {20843, "魔具"},
                                                          {20844, "祈祷"}, {20845, "刀剣"}, {20846, "打撃"},
                                                          {20847, "射出"}, {20848, "長柄"}};
  if (kind < 1 || kind > std::ssize(names)) return "";
  // Kinds count from 1, the array from 0: kind 3 reads entry 2, with key 20843. The keys have a
  // gap after the first, so they can't be computed from kind.
  const auto& [key, name] = names[kind - 1];
  return LocalizationManager::Localize(key, name);
}

void GuildShipDestroyedCutin::SetLocalPosition() {
  for (SceneObject* part : {&image1Rect->GetObject(), &image2Rect->GetObject()})
    part->GetTransform().SetLocalPosition({0, cutinHeight});
}

void GuildShipDestroyedCutin::SetWinCount(int winCount) {
  countText->GetObject().SetActive(true);
  countText->SetText(fmt::format("{}：{}", LocalizationManager::Localize(51360, "撃墜回数"), winCount));
}

}  // namespace Varek::View::GvgBattle
