#pragma once
#include "game/model/mst/TipsType.h"
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/LoadingImageType.h"
#include "game/view/common_canvas/MaskWishes.h"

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
class EventMaskCanvas : public BaseCanvas<EventMaskCanvas> {
 public:
  using TipsMstModel = Model::Mst::TipsMstModel;
  using TipsType = Model::Mst::TipsType;

  // Never none: before the scene "Common" has loaded, the first call makes it.
  static Ref<EventMaskCanvas> Instance();

  // All hints of the game.
  void Init(std::vector<TipsMstModel> tips);

  void Show(MaskType type, TipsType tipsType = TipsType::Quest);
  // Forced: the circle comes at once, also with the next call or popup.
  void Show(MaskType type, bool isForced, TipsType tipsType = TipsType::Quest);
  void Hide(MaskType type);
  void HideAllMasks();
  void HideAll();  // with the gauge and the words about what goes on
  void HideLoadingCircle();

  bool IsLoading() const;  // the circle is to be seen, or hints
  bool CheckIsMask() const { return wishes.IsMask(); }
  bool CheckIsMask(MaskType type) const { return wishes.IsMask(type); }
  bool CheckIsCircle() const { return wishes.IsCircle(); }

  // What goes on, in words.
  void SetProcess(const std::string& title);
  void HideProcess();

  // The gauge takes the circle's place.
  void ShowGauge();
  void ShowGauge(LoadingImageType type);
  void HideGauge();
  void InitializeGauge(int64_t maxVal);
  void ProgressGauge();  // one step further
  void SetGauge(int64_t val);
  void SetGauge(int64_t val, int64_t maxVal, bool isResourcesDownload = false, const std::string& downloadNumText = "");
  void SetLoadingBytelText(int64_t val);
  void SetLoadingImage(LoadingImageType type);
  void SetLoadingText(const std::string& text);  // what the gauge is about
  // Counts files behind the percentage, as in (1/5). Below 0: no more; 0: the first one; above: the next one.
  int TotalLoading(int count);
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

// Keeps a mask up while a block of code runs.
class EventMaskCanvasScope {
 public:
  explicit EventMaskCanvasScope(MaskType mask, bool hideLoadingCircle = false);
  ~EventMaskCanvasScope();
  EventMaskCanvasScope(const EventMaskCanvasScope&) = delete;
  EventMaskCanvasScope& operator=(const EventMaskCanvasScope&) = delete;

 private:
  MaskType maskType;
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::EventMaskCanvas;
using View::CommonCanvas::EventMaskCanvasScope;
using View::CommonCanvas::MaskType;
}  // namespace Varek
