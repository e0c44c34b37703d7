#pragma once
#include "engine/core/scene/Wired.h"
#include "framework/Korvo.h"

namespace Korvo {

class IHostSelectedEventHandler {
 public:
  virtual ~IHostSelectedEventHandler() = default;
  virtual void OnHostSelected(SceneObject& host) = 0;
};

// An entry in a list of servers, which tells the list's owner that it was chosen.
class HostMessage : public Component {
 public:
  Ref<SceneObject> HostSelectorController;

  void OnHostClicked() {
    SendEvent<IHostSelectedEventHandler>(*HostSelectorController,
                                         [this](auto& owner) { owner.OnHostSelected(GetObject()); });
  }
};

}  // namespace Korvo
