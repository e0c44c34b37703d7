#pragma once
#include "engine/core/Component.h"
#include "game/Varek.h"
#include "game/model/navigator_talk/NavigatorTalkTypes.h"

namespace Varek::View::Common {

// Plays one talk of the navigators, and then destroys itself. Screens go through NavigatorTalkControllerExtension.
class NavigatorTalkParts : public Component {
 public:
  using FaqAnswerType = Varek::FaqAnswerType;

  bool isGisinnAnnkiTalk = false;                     // a talk of the masters is running
  FaqAnswerType faqAnswerType = FaqAnswerType::None;  // the last one that was given
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::NavigatorTalkParts;
}  // namespace Varek
