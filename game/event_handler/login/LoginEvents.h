#pragma once
#include <string>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::View::Login {
class SelectButtonBase;
}

// What the title's views tell its screen.
namespace Varek::EventHandler::Login {

// The menu behind the support button.
class ISupportEventHandler {
 public:
  virtual void OnAnnounceButtonClick() = 0;
  virtual void OnLegalDocumentButtonClick() = 0;
  virtual void OnContactUsButtonClick() = 0;
  virtual void OnContractDocumentButtonClick() = 0;
  virtual void OnPrivatePolicyDocumentAgree() = 0;
  virtual void OnLoginEndingMovieButtonClick() = 0;
  virtual void OnStuffedrollMovieButtonClick() = 0;
};

class ILegalDocumentEventHandler {
 public:
  virtual void OnLegalDocumentAgree() = 0;
  virtual void OnLegalDocumentReagree() = 0;
};

// The move of an account to another region's servers.
class IServerMigrationEventHandler {
 public:
  virtual void OnServerMigrationAgree() = 0;
  virtual void OnServerMigrationFinish() = 0;
};

// Money back for crystals that were bought and never spent, once the service has ended.
class IRefundEventHandler {
 public:
  virtual void OnRefundRequestClick() = 0;
  virtual void OnRefundClick(const std::string& paybackCode) = 0;
};

class ICountrySelectEventHandler {
 public:
  virtual void OnCountrySelectButtonClick(Ref<View::Login::SelectButtonBase> button) = 0;
  virtual void OnServerSelectButtonClick(Ref<View::Login::SelectButtonBase> button) = 0;
  virtual void OnServerDiscriptionButtonClick() = 0;
};

// For developers.
class ISelectHostEventHandler {
 public:
  virtual void OnSelectHost() = 0;
};
class IResetHostEventHandler {
 public:
  virtual void OnResetHost() = 0;
};
class IResetAccountEventHandler {
 public:
  virtual void OnResetAccount() = 0;
};
class ISaveHostSelectorEventHandler {
 public:
  virtual void OnSaveHostSelect() = 0;
};
class ICancelHostSelectorEventHandler {
 public:
  virtual void OnCancelHostSelect() = 0;
};
class IResetHostSelectorEventHandler {
 public:
  virtual void OnResetHostSelect() = 0;
};

}  // namespace Varek::EventHandler::Login

namespace Varek {
using namespace EventHandler::Login;
}
