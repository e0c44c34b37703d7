#include "game/view/my_page/popup/RewardName.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::MyPage {

std::string RewardWithCount(ObjectType type, int objectId, int num) {
  const std::string count = ToStringExtand::ToStringWithComma(num);
  if (type == ObjectType::CurrentCoin || type == ObjectType::FreeCoin)
    return LocalizationManager::LocalizeScript("魔晶石×") + " " + count;
  const std::string name =
      type == ObjectType::Money ? LocalizationManager::LocalizeScript("ゴールド") : NameOfItemOrCard(type, objectId);
  return name.empty() ? "" : name + " x " + count;
}

}  // namespace Varek::View::MyPage
