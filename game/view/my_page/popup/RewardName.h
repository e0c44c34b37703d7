#pragma once
#include <string>

namespace Varek::View::MyPage {

// "Potion x 3". Empty for a kind that nobody knows.
std::string RewardWithCount(int objectType, int objectId, int num);

}  // namespace Varek::View::MyPage
