#include "engine/ui/control/InputField.h"

#include <unicode/uchar.h>
#include <unicode/unistr.h>

#include <cstring>

#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/render/text/TextLines.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"

namespace Engine {

namespace {

Ref<InputField> current;

icu::UnicodeString Wide(std::string_view text) { return icu::UnicodeString::fromUTF8(icu::StringPiece(text)); }
std::string Narrow(const icu::UnicodeString& text) {
  std::string result;
  return text.toUTF8String(result);
}

}  // namespace

Ref<InputField> InputField::Current() { return current; }

Ref<Text> InputField::Part(std::string_view name) const {
  const auto child = GetObject().Child(name);
  return child ? child->GetComponent<Text>() : Ref<Text>();
}

void InputField::SetText(std::string_view value) {
  if (value == text) return;
  composed.clear();
  MoveTo(Wide(value).length());
  Change(std::string(value));
}

void InputField::SetContent(Content value) {
  content = value;
  Show();
}

void InputField::StartEditing() {
  if (IsEditing() || !CanInteract() || !IsActiveAndEnabled()) return;
  if (const auto other = Current()) other->StopEditing();
  current = this;
  MoveTo(Wide(text).length());
  const Rect area = GetObject().GetTransform().World().Bounds(GetObject().GetTransform().LocalRect());
  Device::StartTextInput(static_cast<int>(area.x), static_cast<int>(Screen::Size().y - area.Max().y),
                         static_cast<int>(area.width), static_cast<int>(area.height));
  Show();
  onStartEdit();
}

void InputField::SelectAll() {
  anchor = 0;
  cursor = Wide(text).length();
  Show();
}

void InputField::StopEditing() {
  if (!IsEditing()) return;
  Insert(std::exchange(composed, {}));
  MoveTo(cursor);
  current = nullptr;
  Device::StopTextInput();
  if (caret) {
    ScrollTo(0, 0);
    caret->Destroy();
    caret = nullptr;
  }
  Show();
  onEndEdit(text);
}

void InputField::OnPointerClick(const Pointer& pointer) {
  const bool isNew = !IsEditing();
  StartEditing();
  const auto words = TextComponent();
  if (!IsEditing() || !words || !composed.empty() || (isNew && HasSelection())) return;
  const auto& transform = words->GetObject().GetTransform();
  const Vector2 place = transform.World().Inverse().Apply(pointer.position) - transform.LocalRect().Min();
  const int index = words->GetLayout().IndexAt(place);
  MoveTo(IsHidden() ? Wide(text).moveIndex32(0, index) : index);
  Show();
}

void InputField::OnUpdate() {
  if (IsEditing()) ShowCaret();
}

void InputField::ShowCaret() {
  static constexpr double Blink = 1;
  static constexpr float Width = 2;
  const auto words = TextComponent();
  if (!words) return;
  if (!caret) {
    caret = SceneObject::Create("caret", &words->GetObject());
    const auto line = caret->AddComponent<Image>();
    line->SetSprite(nullptr);
    line->SetTouchable(false);
    caret->GetTransform().SetPivot({0, 0});
    caret->GetTransform().SetAnchors({0, 0}, {0, 0});
  }
  const int index = (IsHidden() ? Wide(text).countChar32(0, cursor) : cursor) + Wide(composed).length();
  const Rect place = words->GetLayout().CaretAt(index);
  caret->GetTransform().SetAnchoredPosition(place.Min());
  caret->GetTransform().SetSizeDelta({Width, place.height});
  caret->GetComponent<Image>()->SetColor(words->Color().WithAlpha(std::fmod(Time::UnscaledNow(), Blink) < Blink / 2));
  if (lines == Lines::Single) ScrollTo(place.x + Width, words->GetLayout().Box().x);
  if (HasSelection() && !selection && !IsHidden()) ShowSelection(*words);
}

// A bar over each line.
void InputField::ShowSelection(const Text& words) {
  const TextLayout& layout = words.GetLayout();
  selection = SceneObject::Create("selection", &words.GetObject());
  selection->GetTransform().Stretch();
  const auto cover = [&](const Rect& from, float to) {
    const auto bar = SceneObject::Create("bar", selection.Get())->AddComponent<Image>();
    bar->SetSprite(nullptr);
    bar->SetTouchable(false);
    bar->SetColor(words.Color().WithAlpha(0.3f));
    auto& transform = bar->GetObject().GetTransform();
    transform.SetPivot({0, 0});
    transform.SetAnchors({0, 0}, {0, 0});
    transform.SetAnchoredPosition(from.Min());
    transform.SetSizeDelta({to - from.x, from.height});
  };
  const auto starts = LineStarts(layout);
  for (size_t i = 0; i < starts.size(); i++) {
    const bool isLast = i + 1 == starts.size();
    const int from = std::max(starts[i], std::min(anchor, cursor)), end = std::max(anchor, cursor);
    const bool goesOn = !isLast && end >= starts[i + 1];
    if (from < end && (isLast || from < starts[i + 1]))
      cover(layout.CaretAt(from), goesOn ? layout.Bounds().Max().x : layout.CaretAt(end).x);
  }
}

void InputField::ScrollTo(float place, float width) {
  const float to = std::min(0.0f, std::clamp(scrolled, -place, std::max(width, 0.0f) - place));
  auto& transform = TextComponent()->GetObject().GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + Vector2{to - std::exchange(scrolled, to), 0});
}

void InputField::Write(const TextEvent& event) {
  composed.clear();
  if (event.composing) {
    if (HasSelection() && !event.text.empty()) Erase(std::min(anchor, cursor), std::max(anchor, cursor));
    composed = event.text;
    Show();
  } else {
    Insert(event.text);
  }
}

bool InputField::Accepts(int32_t c, int at) const {
  if (filter && !filter(c)) return false;
  const bool isDigit = c >= '0' && c <= '9';
  const bool isLetter = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
  const bool isMinus = c == '-' && at == 0 && !text.starts_with('-');
  switch (content) {
    case Content::Standard:
    case Content::Password: return c == '\n' ? lines == Lines::Several : !u_iscntrl(c);
    case Content::Integer: return isDigit || isMinus;
    case Content::Decimal: return isDigit || isMinus || (c == '.' && text.find('.') == text.npos);
    case Content::Alphanumeric: return isDigit || isLetter;
    case Content::Email: return isDigit || isLetter || (c > ' ' && c < 127 && std::strchr("@.!#$%&'*+-/=?^_`{|}~", c));
    case Content::Pin: return isDigit;
  }
  return false;
}

void InputField::Insert(const std::string& written) {
  const icu::UnicodeString source = Wide(written);
  icu::UnicodeString all = Wide(text);
  for (int i = 0; i < source.length(); i = source.moveIndex32(i, 1)) {
    const UChar32 c = source.char32At(i);
    if (!Accepts(c, std::min(anchor, cursor))) continue;
    if (HasSelection()) {
      all.remove(std::min(anchor, cursor), std::abs(cursor - anchor));
      MoveTo(std::min(anchor, cursor));
    }
    if (characterLimit > 0 && all.length() + U16_LENGTH(c) > characterLimit) break;
    all.insert(cursor, c);
    MoveTo(cursor + U16_LENGTH(c));
  }
  Change(Narrow(all));
}

void InputField::Erase(int from, int to) {
  icu::UnicodeString all = Wide(text);
  all.remove(from, to - from);
  MoveTo(from);
  Change(Narrow(all));
}

void InputField::Press(EditKey key) {
  const icu::UnicodeString all = Wide(text);
  const bool isSelected = HasSelection();
  const int from = std::min(anchor, cursor), to = std::max(anchor, cursor);
  const int before = isSelected ? from : all.moveIndex32(cursor, -1);
  const int after = isSelected ? to : all.moveIndex32(cursor, 1);
  switch (key) {
    case EditKey::Backspace: return Erase(before, to);
    case EditKey::Delete: return Erase(from, after);
    case EditKey::Left: MoveTo(before); break;
    case EditKey::Right: MoveTo(after); break;
    case EditKey::Home: MoveTo(0); break;
    case EditKey::End: MoveTo(all.length()); break;
    case EditKey::Enter: return lines == Lines::Several ? Insert("\n") : StopEditing();
  }
  Show();
}

void InputField::Change(std::string value) {
  const bool isSame = value == text;
  text = std::move(value);
  Show();
  if (!isSame) onValueChanged(text);
}

void InputField::Show() {
  if (selection) selection->Destroy();
  selection = nullptr;
  icu::UnicodeString shown = Wide(text);
  if (IsHidden()) shown = icu::UnicodeString(shown.countChar32(), 0x2022, shown.countChar32());
  shown.insert(std::min<int>(cursor, shown.length()), Wide(composed));
  if (const auto words = TextComponent()) words->SetText(Narrow(shown));
  if (const auto hint = Placeholder()) hint->SetEnabled(shown.isEmpty());
}

void InputField::OnEnable() {
  Selectable::OnEnable();
  if (const auto words = TextComponent()) {
    TextStyle style = words->Style();
    style.isRich = false;
    style.wraps = lines == Lines::Several;
    words->SetStyle(style);
  }
  Show();
}
void InputField::OnDisable() {
  Selectable::OnDisable();
  StopEditing();
}

void InputField::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const InputField&>(original);
  text = other.text;
  MoveTo(other.cursor);
  characterLimit = other.characterLimit;
  content = other.content;
  lines = other.lines;
  filter = other.filter;
}

}  // namespace Engine
