#pragma once
#include "engine/core/scene/Wired.h"
#include "game/config/DeliveryCountryConfig.h"

namespace Varek::View::Common {

// A button that only the law of the European Union asks for.
class LegalParts : public Component {
 public:
  virtual void SetLegalButtonActive() { legalButton->SetActive(Config::DeliveryCountryConfig::IsEU()); }

  WIRED(SceneObject, legalButton);

 protected:
  void OnStart() override { SetLegalButtonActive(); }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::LegalParts;
}  // namespace Varek
