#pragma once
#include "game/model/mst/TipsType.h"
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/mask/MaskWishes.h"

namespace Engine {
class Image;
class Text;
}  // namespace Engine
namespace Varek::Model::Mst {
class TipsMstModel;
}

namespace Varek::View::CommonCanvas {

class ApplicationPauseMaskView;
class GaugePartsView;
class LoadingCircle;
class TipsScreen;

// Blocks touches and shows that the game is busy: the mask, the loading circle, the hints of long loads, the gauge of
// downloads. Each reason asks for the mask by itself, and it stays as long as any of them does:
//
//   EventMaskCanvas::Instance()->Show(MaskType::Scene);
//   …
//   EventMaskCanvas::Instance()->Hide(MaskType::Scene);
class EventMaskCanvas : public BaseCanvas<EventMaskCanvas>, public IEventMask {
 public:
  using TipsMstModel = Model::Mst::TipsMstModel;
  using TipsType = Model::Mst::TipsType;

  static Ref<EventMaskCanvas> Instance();

  // All hints of the game.
  void Init(std::vector<TipsMstModel> tips);

  void Show(MaskType type) override { Show(type, TipsType::Quest); }
  void Show(MaskType type, TipsType tipsType);
  // Forced: the circle comes at once, also with the next call or popup.
  void Show(MaskType type, bool isForced, TipsType tipsType = TipsType::Quest);
  void Hide(MaskType type) override;
  void HideAllMasks() override;
  void HideAll() override;
  void HideLoadingCircle() override;

  bool IsLoading() const;  // the circle is to be seen, or hints; but for a page's circle
  bool CheckIsMask() const override { return wishes.IsMask(); }
  bool CheckIsMask(MaskType type) const override { return wishes.IsMask(type); }
  bool BlocksBackKey() const override { return IsLoading() || CheckIsMask(); }
  bool CheckIsCircle() const { return wishes.IsCircle(); }

  // What goes on, in words.
  void SetProcess(const std::string& title);
  void HideProcess();

  void ShowGauge() override;
  void ShowGauge(LoadingImageType type) override;
  void HideGauge() override;
  void InitializeGauge(int64_t maxVal);
  void ProgressGauge() override;
  void SetGauge(int64_t val);
  void SetGauge(int64_t val, int64_t maxVal, bool isResourcesDownload = false,
                const std::string& downloadNumText = "") override;
  void SetLoadingBytelText(int64_t val) override;
  void SetLoadingImage(LoadingImageType type) override;
  void SetLoadingText(const std::string& text) override;
  int TotalLoading(int count) override;
  void SetTotalLoadingCount(int count) { totalLoadNum = count; }
  void SetGaugeLoadingNumTextColor(const Color& color);
  void SetLoadingTextColor(const Color& color);
  void SetLoadingTextColor(const std::string& htmlColor);
  void SetActiveLoadingText(bool isActive);

  // Colours tell who asks for the mask; for developers.
  void SetColor(bool isColor);

 protected:
  void OnCreate() override;

 private:
  void Refresh();
  void OnPause(bool isPaused);
  Routine ShowApiCircle();

  WIRED(Image, loadingMaskImageObj);
  WIRED(TipsScreen, tipsMaskImage);
  WIRED(LoadingCircle, loadingCircleObj);
  WIRED(GaugePartsView, gaugeParts);
  WIRED(Text, initialProcessText);
  WIRED(Text, loadingNormalText);
  WIRED(ApplicationPauseMaskView, applicationPauseMask);

  MaskWishes wishes;
  TaskHandle apiCircle;         // waits for its time
  bool isForceLoading = false;  // until the next hide
  bool isSetColor = false;
  int64_t nowGaugeValue = 0, maxGaugeValue = 0;
  int nowLoadNum = 0, totalLoadNum = 0;
  std::string loadCheck;
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::EventMaskCanvas;
}
