#pragma once
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Gacha {

// The navigators talk while a draw is shown.
class GachaConversationView : public Component {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaConversationView;
}  // namespace Varek
