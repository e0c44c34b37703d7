#pragma once
#include "game/view/gvg_event/GvgEventScrollView.h"
#include "game/view/gvg_event/reward/GvgEventRewardBlocks.h"

namespace Varek::View::GvgEvent {

// A title that guilds or their members win.
class GvgEventTitleList : public Component {
 public:
  bool SetView(const GvgEventReward& title);  // false: there is no such title

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, titleName);
  WIRED(Text, titleDetail);
};

class GvgEventTitleScrollView : public GvgEventScrollView {
 public:
  void SetScrollView(const std::vector<GvgEventReward>& titles);  // from the first one on

 private:
  WIRED_TEMPLATE(GvgEventTitleList, listParts);
  std::vector<Ref<GvgEventTitleList>> rows;
};

}  // namespace Varek::View::GvgEvent
