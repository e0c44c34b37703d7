#include "engine/stage/Contacts.h"

#include "engine/core/Frame.h"
#include "engine/core/Time.h"

namespace Engine {

namespace {
std::vector<ContactBox*>& Enabled() {
  static auto& boxes = *new std::vector<ContactBox*>;
  return boxes;
}

// Narrows the part of the frame in which two edges of each box overlap, along one axis.
void Narrow(float low, float high, float way, float& enter, float& leave) {
  if (way == 0) {
    if (low >= 0 || high <= 0) leave = -1;
    return;
  }
  const auto [first, last] = std::minmax(low / way, high / way);
  enter = std::max(enter, first);
  leave = std::min(leave, last);
}
}  // namespace

struct ContactSearch {
  struct Span {
    float left, right, lower, upper;
    ContactBox* box;
  };
  struct Contact {
    float time;
    Ref<ContactBox> boxes[2];
  };

  static void Follow(ContactBox& box) {
    const Transform& transform = box.GetObject().GetTransform();
    box.before = box.now;
    if (box.isNew || transform.Version() != box.seenVersion) {
      box.now = transform.ToStage().Bounds(box.area);
      box.seenVersion = transform.Version();
    }
    if (!box.isNew) return;
    box.before = box.now;
    box.hears = !!box.GetObject().GetComponent<IContact>();
  }

  // When in the frame they begin to touch, from 0 to 1.
  static std::optional<float> FirstTouch(const ContactBox& a, const ContactBox& b) {
    if (!a.isNew && !b.isNew && a.before.Overlaps(b.before)) return std::nullopt;
    const Vector2 way = a.now.Min() - a.before.Min() - (b.now.Min() - b.before.Min());
    const Vector2 low = b.before.Min() - a.before.Max(), high = b.before.Max() - a.before.Min();
    float enter = 0, leave = 1;
    Narrow(low.x, high.x, way.x, enter, leave);
    Narrow(low.y, high.y, way.y, enter, leave);
    // What touches only at the very end does so at the beginning of the next frame, unless it overlaps by then.
    if (a.now.Overlaps(b.now)) return std::min(enter, 1.0f);
    return enter < leave && leave < 1 ? std::optional(enter) : std::nullopt;
  }

  static std::vector<Span> SpansFromTheLeft() {
    std::vector<Span> spans;
    spans.reserve(Enabled().size());
    for (ContactBox* box : Enabled()) {
      Follow(*box);
      const Vector2 a = box->before.Min(), b = box->now.Min(), c = box->before.Max(), d = box->now.Max();
      spans.push_back({std::min(a.x, b.x), std::max(c.x, d.x), std::min(a.y, b.y), std::max(c.y, d.y), box});
    }
    std::ranges::sort(spans, {}, &Span::left);
    return spans;
  }

  static std::vector<Contact> Find() {
    std::vector<Contact> contacts;
    const auto spans = SpansFromTheLeft();
    for (auto one = spans.begin(); one != spans.end(); ++one)
      for (auto other = one + 1; other != spans.end() && other->left < one->right; ++other) {
        if (other->lower >= one->upper || one->lower >= other->upper) continue;
        if (!one->box->hears && !other->box->hears) continue;
        if (const auto time = FirstTouch(*one->box, *other->box)) contacts.push_back({*time, {one->box, other->box}});
      }
    for (const Span& span : spans) span.box->isNew = false;
    std::ranges::stable_sort(contacts, {}, &Contact::time);
    return contacts;
  }

  static bool CanMeet(const Ref<ContactBox>& box) {
    return box && box->IsActiveAndEnabled() && !box->GetObject().IsDying();
  }

  static void Tell() {
    if (Enabled().empty()) return;
    for (const auto& [time, boxes] : Find())
      for (const int one : {0, 1}) {
        if (!CanMeet(boxes[0]) || !CanMeet(boxes[1])) break;
        SceneObject& other = boxes[1 - one]->GetObject();
        SendEvent<IContact>(boxes[one]->GetObject(), [&](IContact& listener) { listener.OnContact(other); });
      }
  }
};

// By then everything has moved.
[[maybe_unused]] static const bool isTold = (Frame::On(FramePhase::Layout, ContactSearch::Tell), true);

void ContactBox::SetArea(const Rect& value) {
  area = value;
  isNew = true;
}

void ContactBox::OnEnable() {
  isNew = true;
  Enabled().push_back(this);
}
void ContactBox::OnDisable() { std::erase(Enabled(), this); }

void Drift::OnUpdate() {
  if (velocity == Vector2()) return;
  Transform& transform = GetObject().GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + velocity * static_cast<float>(Time::Delta()));
}

}  // namespace Engine
