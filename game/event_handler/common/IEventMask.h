#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::EventHandler::Common {

// Who may ask for the mask.
enum class MaskType {
  Api,         // a call that the player waits for; the circle comes when it takes longer
  Transition,  // a move to another screen
  Scene,       // a screen that loads its data
  Tips,        // hints to read while a battle loads
  Popup,       // one that opens or closes
  Refector,
  Retry,    // a call that is made again
  WebView,  // a page that loads: a circle, but no mask
  Ending    // the way into the last battle, all in white
};

// What a gauge is about, as a picture beside it.
enum class LoadingImageType { download, movie, check, connect };

// What calls, downloads and services ask of the canvas that blocks touches while the game is busy. Each reason asks for
// the mask by itself, and it stays as long as any of them does.
class IEventMask {
 public:
  // Never none.
  static Ref<IEventMask> Instance();

  virtual void Show(MaskType type) = 0;
  virtual void Hide(MaskType type) = 0;
  virtual void HideAllMasks() = 0;
  virtual void HideAll() = 0;  // with the gauge and the words about what goes on
  virtual void HideLoadingCircle() = 0;
  virtual bool CheckIsMask() const = 0;
  virtual bool CheckIsMask(MaskType type) const = 0;
  // As it does touches, and while a new screen still shows the last one's circle.
  virtual bool BlocksBackKey() const = 0;

  // The gauge takes the circle's place.
  virtual void ShowGauge() = 0;
  virtual void ShowGauge(LoadingImageType type) = 0;
  virtual void HideGauge() = 0;
  virtual void ProgressGauge() = 0;  // one step further
  virtual void SetGauge(int64_t val, int64_t maxVal, bool isResourcesDownload = false,
                        const std::string& downloadNumText = "") = 0;
  virtual void SetLoadingBytelText(int64_t val) = 0;
  virtual void SetLoadingImage(LoadingImageType type) = 0;
  virtual void SetLoadingText(const std::string& text) = 0;  // what the gauge is about
  // Counts files behind the percentage, as in (1/5). Below 0: no more; 0: the first one; above: the next one.
  virtual int TotalLoading(int count) = 0;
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

}  // namespace Varek::EventHandler::Common

namespace Varek {
using EventHandler::Common::EventMaskCanvasScope;
using EventHandler::Common::IEventMask;
using EventHandler::Common::LoadingImageType;
using EventHandler::Common::MaskType;
}  // namespace Varek
