/*
 * Turns a reward's type, id and count into one line of text, with the count grouped by commas.
 */
#include "game/view/my_page/popup/RewardName.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::MyPage {

std::string RewardWithCount(int objectType, int objectId, int num) {
  const std::string count = ToStringExtand::ToStringWithComma(num);
  // Stones take a fixed localized name, so their id isn't looked at.
  if (ObjectModel::IsStone(objectType)) return LocalizationManager::LocalizeScript("魔晶石×") + " " + count;
  const std::string name = ObjectModel::GetObjectName(objectType, objectId);
  return name.empty() ? "" : name + " x " + count;
}

}  // namespace Varek::View::MyPage
