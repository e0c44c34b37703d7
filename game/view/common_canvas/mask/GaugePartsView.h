#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Slider.h"
#include "game/Varek.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::CommonCanvas {

// How far a start-up or a download has come.
class GaugePartsView : public Component {
 public:
  struct Progress {
    int64_t val = 0, maxVal = 0;
    std::string files;  // behind the percentage
  };

  void SetActive(bool isActive) { GetObject().SetActive(isActive); }
  bool IsActive() const { return GetObject().IsActiveSelf(); }
  // An empty maximum changes nothing.
  void SetGauge(const Progress& progress);
  void SetLoadingBytelText(int64_t val);
  void SetLoadingNumTextColor(const Color& color) { loadingNumText->SetColor(color); }
  void SetLoadingTextColor(const Color& color) { loadingText->SetColor(color); }
  void SetLoadingImage(LoadingImageType type);
  void SetLoadingText(const std::string& text);  // in place of the layout's words

 private:
  WIRED(Image, loadingImage);
  WIRED(Text, loadingText);
  WIRED(Slider, loadingGaugeSlider);
  WIRED(Text, loadingNumText);
  WIRED(Text, loadingBytelText);
};

}  // namespace Varek::View::CommonCanvas
