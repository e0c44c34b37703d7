#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/view/gacha/GachaBannerView.h"

// An entry of a list of banners: the banner, a line with its time, and one that parts it from the next.
namespace Varek::View::Gacha {

class GachaBannerTimeView : public Component {
 public:
  void SetUI(const GachaMstModel& gachaMstModel);
  void SetUI(DateTime startTime, DateTime endTime);
  void SetRoyalUI(DateTime endTime);

 private:
  WIRED(Text, timeText);
};

// Stands in place of a time, for a banner without one.
class GachaBannerNoTimeView : public Component {};

class GachaBannerLineSeparatorView : public Component {
 public:
  void SetImageYPos(float y);

 private:
  WIRED(Image, lineSeparatorImage);
};

class GachaBannerGroupView : public Component {
 public:
  static constexpr float noBannerTimePreferredHeight = 168, noBannerTimeSeparatorLineYPos = 1,
                         bannerTimeSeparatorLineYPos = -1;

  void AddBannerView(const Ref<Gacha::GachaBannerView>& banner);
  void AddBannerTimeView(const Ref<SceneObject>& timeView);
  void AddLineSeparatorView(const Ref<Gacha::GachaBannerLineSeparatorView>& separator);  // or none
  void SetContents(const Ref<Gacha::GachaBannerView>& banner, const Ref<SceneObject>& timeView);
  void SetLineSeparatorViewYPos(float yPos);

  const Ref<Gacha::GachaBannerView>& GachaBannerView() const { return gachaBannerView; }
  const Ref<Gacha::GachaBannerLineSeparatorView>& GachaBannerLineSeparatorView() const {
    return gachaBannerLineSeparatorView;
  }

 private:
  void SetContent(SceneObject* content);
  void SetUI();

  Ref<Gacha::GachaBannerView> gachaBannerView;
  Ref<SceneObject> gachaBannerTimeView;
  Ref<Gacha::GachaBannerLineSeparatorView> gachaBannerLineSeparatorView;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaBannerGroupView;
using View::Gacha::GachaBannerNoTimeView;
using View::Gacha::GachaBannerTimeView;
}  // namespace Varek
