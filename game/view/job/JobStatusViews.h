#pragma once
#include "engine/core/Log.h"
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Job {

class JobExpValue : public Component {
 public:
  void SetJobExpValueView(int jobExpValueNum) { PENDING("shows the player's job points"); }
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::JobExpValue;
}
