/*
 * Ties a ClickButton to OnClickAnswerButton of IMysteryEventHandler and adds nothing of its own.
 */
#pragma once
#include "game/event_handler/mystery/IMysteryEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Mystery {

class MysteryConfirmButton : public ClickButton<&EventHandler::Mystery::IMysteryEventHandler::OnClickAnswerButton> {};

}  // namespace Varek::View::Mystery
