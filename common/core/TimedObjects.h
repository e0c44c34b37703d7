#pragma once
#include "common/core/ComponentExtension.h"
#include "engine/core/scene/Wired.h"

namespace LuskoCommon {

// Destroys its object some seconds after it first appeared.
class DieByTime : public Component {
 protected:
  void OnStart() override {
    Invoke("Die", time, [this] { GetObject().Destroy(); });
  }

 private:
  AUTHORED(float, time, 0);
};

// Hides its object some seconds after each time that it is shown.
class DisableByTime : public Component {
 protected:
  void OnEnable() override {
    DelayExecute(*this, time, [this] { GetObject().SetActive(false); });
  }

 private:
  AUTHORED(float, time, 0);
};

}  // namespace LuskoCommon
