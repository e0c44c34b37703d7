#include "game/view/background/BackgroundNormal.h"

namespace Varek::View::Background {

PREFAB("Prefab/Varek/Background/BackgroundNormal", BackgroundNormal);

}  // namespace Varek::View::Background
