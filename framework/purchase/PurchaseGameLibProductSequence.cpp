/*
 * Asks for the product list, for tickets only after the ticket status has come, and hands both to
 * the handler.
 */
#include "framework/purchase/PurchaseGameLibProductSequence.h"

#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

void PurchaseGameLibProductSequence::GetProductList(GameLibProductType productType) {
  using Products = PurchaseGameLibProductManager;
  const auto fail = Failing(eventHandler, &Handler::OnQueryProductListFailure);
  // Called with the tickets or with nothing, which selects the OnProductsPopulated overload. The
  // tickets are copied into tell, as they must last until the list comes.
  const auto ask = [=, this](const auto&... tickets) {
    const auto tell = [=, this](const ProductList& list) { eventHandler.OnProductsPopulated(list, tickets...); };
    Products::GetProductList(Finishing(tell), fail);
  };
  eventHandler.OnProcessStart();
  if (productType == GameLibProductType::Ticket)
    Products::GetTicketStatusList(Continuing(ask), fail);
  else
    ask();
}

}  // namespace Korvo::Purchase
