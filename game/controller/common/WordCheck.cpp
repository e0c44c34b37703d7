/*
 * Puts a text before the keyword filter as an awaitable task and, when it is refused, shows a
 * popup with the reason. MayPublish awaits JudgeWords and turns its verdict into a yes or no.
 */
#include "game/controller/common/WordCheck.h"

#include "game/config/NGWordConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

using Config::NGWordConfig;

RoutineOf<KeywordFilter::Result> JudgeWords(std::string text, bool isForAllServers) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  // The callback holds its own share of this slot, so it can still write its answer after the
  // coroutine's frame is gone.
  const auto result = std::make_shared<std::optional<KeywordFilter::Result>>();
  const auto filter = isForAllServers ? KeywordFilter::CheckGlobalFilterAfterFilter : KeywordFilter::Filter;
  if (!filter(text, [result](auto found) { *result = found; })) co_return KeywordFilter::Result::ERROR;
  co_await Until([&] { return result->has_value(); });
  co_return **result;
}

RoutineOf<bool> MayPublish(std::string text, std::string field, bool isForAllServers) {
  const auto result = co_await JudgeWords(std::move(text), isForAllServers);
  // GRAY passes just like OK; the other results, ERROR among them, end in the popup.
  if (result == KeywordFilter::Result::OK || result == KeywordFilter::Result::GRAY) co_return true;
  std::string forbidden = NGWordConfig::NGWordIncluded();
  if (!field.empty()) forbidden += "\n[" + field + "]";
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonOKPopupName,
      GeneralPopupView::InitData{.description = NGWordConfig::Refusal(result, forbidden), .isAndroidBackEnable = true});
  co_return false;
}

}  // namespace Varek::Controller::Common
