#pragma once
#include <string>

namespace Varek::View::MyPage {

// "Potion x 3".
std::string RewardWithCount(int objectType, int objectId, int num);

}  // namespace Varek::View::MyPage
