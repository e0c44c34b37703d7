#pragma once
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Gacha {

// Shows what a draw has brought.
class GachaResultView : public Component {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaResultView;
}  // namespace Varek
