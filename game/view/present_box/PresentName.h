#pragma once
#include <string>

namespace Varek::View::PresentBox {

// For the box, its history and the receipt. What has no name of its own is called by its kind.
std::string PresentName(int objectType, int objectId);

}  // namespace Varek::View::PresentBox
