/*
 * Measures a long web page: first the call that shows its HTML, then 600 frames of scrolling. main
 * opens the offscreen device before the stage and the stage before the scene, and takes the page's
 * view from that scene. The results are printed straight out, without the benchmark library.
 */
#include <fmt/format.h>

#include <chrono>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "engine/web/PageView.h"

// A web page of 50 kB in a view of 1280 x 720: the time to lay it out, and of a frame while it scrolls as the rows of
// rows.cpp do.
using namespace Engine;

namespace Bench {

constexpr size_t pageSize = 50'000;
constexpr int frameCount = 600;
constexpr float step = 13;

class Page : public Component {
 public:
  WIRED(PageView, view);
};
SCENE("Page", Page);

std::string Html() {
  std::string html = "<body style='color: white'>";
  // The size is tested before each section, so the page ends with a whole one and is slightly
  // longer than 50,000 bytes.
  for (int i = 0; html.size() < pageSize; i++)
    html += fmt::format(
        "<h2>Notice {0}</h2><p>Every winter the town hangs <b>{1} lanterns</b> for the travellers who are still on the "
        "road, and this year the wolves have carried them off. <a href='/notice/{0}'>Read on</a>.</p>"
        "<ul><li>등불 축제가 시작되었습니다</li><li>เทศกาลโคมไฟเริ่มขึ้นแล้ว</li></ul>",
        i, i * 37);
  return html;
}

// Uses the steady clock, which a change of the system time doesn't disturb.
double MillisecondsOf(const std::function<void()>& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

}  // namespace Bench

int main() {
  using namespace Bench;
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 1280, .height = 720});
  Stage::Open();
  SceneManager::Load("Page");
  Frame::Step(1.0 / 60);

  const auto view = SceneObject::FindFirst<PageView>();
  const std::string html = Html();
  fmt::print("layout: {:.0f} ms\n", MillisecondsOf([&] { view->ShowHtml(html); }));
  auto& content = view->Content()->GetTransform();
  // Moves the content by 600 times 13, or 7,800 pixels in all. The time covers moving it and the
  // whole frame, so the average below includes both.
  const double all = MillisecondsOf([&] {
    for (int i = 0; i < frameCount; i++) {
      content.SetAnchoredPosition(content.AnchoredPosition() + Vector2{0, step});
      Frame::Step(1.0 / 60);
    }
  });
  fmt::print("frame: {:.2f} ms on average\n", all / frameCount);
  // Counts the last frame only, at the end of the scroll.
  fmt::print("draw calls: {}\n", RenderDevice::Current().LastFrame().drawCalls);
}
