/*
 * Reads tween items from scene data and plays them on the component's object. OnCreate puts
 * starting values in place, OnStart plays the items marked for it, and Play starts others by name.
 * PlayItem records what it starts in `running` under the item's index, where StopItem finds it
 * again. At the end Complete raises the item's event and plays the tween named as next, which
 * forms chains.
 */
#include "common/view/TweenView.h"

#include "common/core/ComponentExtension.h"

namespace LuskoCommon {

namespace {

void Read(const Json& data, float& value) { value = data.Float(); }
void Read(const Json& data, Vector2& value) { value = {data[size_t{0}].Float(), data[size_t{1}].Float()}; }

template <class T>
void Read(const Json& data, std::optional<TweenRange<T>>& range) {
  // Anything but a pair leaves the range empty, and that property is then not touched.
  if (data.Size() != 2) return;
  range.emplace();
  Read(data[size_t{0}], range->from);
  Read(data[size_t{1}], range->to);
}

LoopType LoopTypeNamed(std::string_view name) {
  // Unknown and missing names mean Restart.
  return name == "Yoyo" ? LoopType::Yoyo : name == "Incremental" ? LoopType::Incremental : LoopType::Restart;
}

}  // namespace

bool ReadAuthored(const Json& data, TweenItem& item) {
  // A missing ease is Linear, but an unknown name rejects the item before any field is written.
  const auto ease = EaseNamed(data["ease"].Text("Linear"));
  if (!data.IsObject() || !ease) return false;
  item.name = data["name"].Text();
  item.duration = data["duration"].Double(1);
  item.ease = *ease;
  item.loopCount = data["loopCount"].Int(1);
  item.loopType = LoopTypeNamed(data["loopType"].Text());
  Read(data["position"], item.position);
  Read(data["anchoredPosition"], item.anchoredPosition);
  Read(data["scale"], item.scale);
  Read(data["rotation"], item.rotation);
  Read(data["alpha"], item.alpha);
  item.playOnStart = data["playOnStart"].Bool();
  item.applyFromValueOnAwake = data["applyFromValueOnAwake"].Bool();
  item.nextTween = data["nextTween"].Text();
  return true;
}

size_t TweenView::IndexOf(std::string_view name) const {
  // When nothing is found this is the list's size, which Play checks and StopItem doesn't find in
  // `running`.
  return std::ranges::find(list.Get(), name, &TweenItem::name) - list->begin();
}

void TweenView::OnCreate() {
  // Where several items set the same property, the last in the list wins.
  for (const auto& item : list.Get())
    if (item.applyFromValueOnAwake) ApplyFromValue(item);
}

void TweenView::OnStart() {
  for (size_t i = 0; i < list->size(); i++)
    if (list.Get()[i].playOnStart) PlayItem(i);
}

void TweenView::Play(std::string_view name) {
  const size_t index = IndexOf(name);
  // An item without a successor has an empty nextTween; unless refused here, it would start the
  // first unnamed item.
  if (!name.empty() && index < list->size()) PlayItem(index);
}

void TweenView::ApplyFromValue(const TweenItem& item) {
  Transform& transform = GetObject().GetTransform();
  if (item.position) transform.SetLocalPosition(item.position->from);
  if (item.anchoredPosition) transform.SetAnchoredPosition(item.anchoredPosition->from);
  if (item.rotation) transform.SetRotation(item.rotation->from);
  if (item.scale) transform.SetScale(item.scale->from);
  const auto fadeable = GetComponent<IFadeable>();
  if (item.alpha && fadeable) fadeable->SetAlpha(item.alpha->from);
}

std::vector<Tween> TweenView::StartTweens(const TweenItem& item) {
  std::vector<Tween> tweens;
  const auto add = [&](Tween tween) { tweens.push_back(tween.SetLoops(item.loopCount, item.loopType)); };
  if (item.position) add(Tween::MoveLocal(this, item.position->to, item.duration).SetEase(item.ease));
  if (item.anchoredPosition) add(Tween::Move(this, item.anchoredPosition->to, item.duration).SetEase(item.ease));
  if (item.rotation) add(Tween::Rotate(this, item.rotation->to, item.duration).SetEase(item.ease));
  if (item.scale) add(Tween::Scale(this, item.scale->to, item.duration).SetEase(item.ease));
  // Without an IFadeable no fade starts, so an item with nothing but alpha is treated as a mere
  // delay.
  if (item.alpha && GetComponent<IFadeable>()) add(Tween::Fade(GetObject(), item.alpha->to, item.duration));
  return tweens;
}

void TweenView::PlayItem(size_t index) {
  const TweenItem& item = list.Get()[index];
  ApplyFromValue(item);
  // The entry outlasts the item's completion; it goes when the item is stopped.
  Running& now = running[index];
  now.tweens = StartTweens(item);
  const auto complete = Guarded(this, [this, index] { Complete(index); });
  if (!now.tweens.empty()) {
    // The tweens share duration and loops, so the first speaks for all; a handler on each would
    // complete the item several times.
    now.tweens.front().OnComplete(complete);
  } else if (GetObject().IsActive()) {
    // An item without tweens is a pause: with a duration of 2 and a nextTween it starts that one
    // after two seconds.
    now.delay = DelayExecute(*this, item.duration, complete);
  }
}

void TweenView::Complete(size_t index) {
  const TweenItem item = list.Get()[index];  // a handler may author the list anew
  // Handlers run before the next tween begins.
  item.onComplete();
  Play(item.nextTween);
}

void TweenView::StopItem(size_t index) {
  const auto found = running.find(index);
  if (found == running.end()) return;
  for (const auto& tween : found->second.tweens) tween.Kill();
  found->second.delay.Stop();
  running.erase(found);
}

void TweenView::Stop(std::string_view name) {
  if (name.empty())
    StopAll();
  else
    StopItem(IndexOf(name));
}
// StopItem erases the entry, so the loop takes the first one anew each time instead of iterating
// over the map.
void TweenView::StopAll() {
  while (!running.empty()) StopItem(running.begin()->first);
}

}  // namespace LuskoCommon
