/*
 * Carries the player's choices from the popups and buttons around a quest to whatever implements
 * these abstract classes. Each class covers one popup or button, so a screen implements just those
 * it shows. Arguments bring along what the sender knows, such as the popup itself or a server
 * reply.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Engine {
struct Sprite;
}
namespace Varek::View::Common {
class PopupView;
}
namespace Varek::Net::Http::Clean {
struct CleanCheckRes;
}

namespace Varek::EventHandler::QuestOutBattle {

// The two ways out when stamina is short.
class IQuestApConfirmEventHandler {
 public:
  // The reply is borrowed for the call; an implementer that needs it later has to copy it.
  virtual void OnRecoverWithCleaningButtonClicked(const Net::Http::Clean::CleanCheckRes& res) = 0;
  virtual void OnRecoverWithCoinButtonClicked() = 0;
};

class IStaminaRecoverEventHandler {
 public:
  // The callback runs when the stamina is back.
  virtual void OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<View::Common::PopupView> popupView,
                                           Callback<> callback) = 0;
  virtual void OnClickStaminaRecoverByCleanTicketButton() = 0;
};

class ISkipTicketConfirmEventHandler {
 public:
  virtual void OnClickSkipTicketConfirmButton() = 0;
  // Both arguments are plain ints, so swapping them still compiles.
  virtual void OnUseSkipTicket(int ticketItemMstId, int amount) = 0;
};

class IQuestCharacterShowPopupButtonEventHandller {
 public:
  virtual void OnClickCharacterShowPopup(int characterUniqueId, std::shared_ptr<const Sprite> characterSprite) = 0;
};

class ITransitionCollectItemExchangesEventHandller {
 public:
  virtual void OnClickTransitionCollectItemExchangesButton(int objectId, const std::string& sceneName) = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek
