/*
 * Builds a long list, steps it frame by frame on an offscreen device and prints the measurements.
 * List::OnCreate fills the scroll view as the scene comes up, and main then drives the frames
 * itself. The order in main matters: device and stage are opened before the scene, the time since
 * the start is read straight after the first step, and the warm-up frames run before the timed
 * ones.
 */
#include <fmt/format.h>
#include <sys/resource.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <fstream>
#include <sstream>

#include "bench/SecondsWorked.h"
#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/layout/LayoutElements.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "engine/ui/looks/SpriteSource.h"

// 1,000 rows of a picture, two texts and a button in a scroll view of 1280 x 720, scrolled by 13 pixels a frame.
// Prints what a frame takes, how much memory, and the time from the start of the process to the first picture.
using namespace Engine;

namespace Bench {

constexpr int rowCount = 1000, frameCount = 600;
constexpr int firstFrames = 15;  // until all pictures are there
constexpr float step = 13;
constexpr const char* pictures[] = {"coin", "gem", "lantern", "wolf", "letter", "shield", "chest", "star"};

class Row : public Component {
 public:
  // Everything shown follows from the number, so all runs have the same content. Row 9 gets
  // picture 9 % 8 = 1, "gem", with 63 in stock at 117 gold.
  void Show(int number) {
    picture->SetSprite(SpriteSource::Find(pictures[number % std::size(pictures)]));
    nameText->SetText(fmt::format("Item number {}", number));
    noteText->SetText(fmt::format("{} in stock, {} gold each", number * 7 % 100, number * 13 % 1000));
  }

 private:
  WIRED(Image, picture);
  WIRED(Text, nameText);
  WIRED(Text, noteText);
  WIRED(Button, buyButton);
};

class List : public Component {
 public:
  WIRED(ScrollView, view);
  WIRED_TEMPLATE(Row, row);

 protected:
  void OnCreate() override {
    SceneObject& content = *view->Content();
    for (int i = 0; i < rowCount; i++) {
      const auto copy = Instantiate<Row>(row, &content);
      copy->Show(i);
      // The row is switched on after Show has filled it.
      copy->GetObject().SetActive(true);
    }
    content.AddComponent<VerticalLayout>()->SetExpands(true, false);
    content.AddComponent<ContentSizeFitter>()->SetFit(ContentSizeFitter::Fit::None, ContentSizeFitter::Fit::Preferred);
  }
};
SCENE("Rows", List);

// The kernel counts the start of a process in hundredths of a second since the machine's start.
double SecondsSinceStart() {
  std::ifstream file("/proc/self/stat");
  std::string stat{std::istreambuf_iterator<char>(file), {}};
  // The process name stands in parentheses and may itself hold spaces or parentheses, so fields
  // are counted from behind the last closing one.
  std::istringstream fields(stat.substr(stat.rfind(')') + 1));
  std::string field;
  // The first field read here is the third of the line, so the twentieth is field 22, the start
  // time in clock ticks.
  for (int i = 0; i < 20; i++) fields >> field;
  timespec now{};
  // This clock runs from boot and includes time asleep, as the start time does, so one can be
  // subtracted from the other.
  clock_gettime(CLOCK_BOOTTIME, &now);
  return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9 -
         std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK));
}

double TimeOfFrame() {
  const auto start = std::chrono::steady_clock::now();
  Frame::Step(1.0 / 60);
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

}  // namespace Bench

int main() {
  using namespace Bench;
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 1280, .height = 720});
  Stage::Open();
  SceneManager::Load("Rows");
  Frame::Step(1.0 / 60);
  const double start = SecondsSinceStart(), worked = SecondsWorked();

  auto& content = SceneObject::FindFirst<ScrollView>()->Content()->GetTransform();
  for (int i = 0; i < firstFrames; i++) Frame::Step(1.0 / 60);
  std::vector<double> times;
  for (int i = 0; i < frameCount; i++) {
    // The move itself is outside the timed span. 600 steps of 13 pixels make 7,800 in all.
    content.SetAnchoredPosition(content.AnchoredPosition() + Vector2{0, step});
    times.push_back(TimeOfFrame());
  }
  if (const char* path = getenv("PICTURE")) RenderDevice::Current().SavePng(path);

  double sum = 0;
  for (const double time : times) sum += time;
  // The percentiles are read by index and need sorted times: index 570 of 600 for p95, 594 for
  // p99.
  std::sort(times.begin(), times.end());
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  fmt::print("frame: {:.2f} ms on average, p95 {:.2f}, p99 {:.2f}\n", sum / frameCount, times[frameCount * 95 / 100],
             times[frameCount * 99 / 100]);
  // Linux gives ru_maxrss in kilobytes, hence the division by 1024. The draw calls are those of
  // the last frame alone.
  fmt::print("draw calls: {}\npeak memory: {:.0f} MB\nstart to first frame: {:.2f} s, the main thread worked {:.2f}\n",
             RenderDevice::Current().LastFrame().drawCalls, static_cast<double>(usage.ru_maxrss) / 1024, start, worked);
}
