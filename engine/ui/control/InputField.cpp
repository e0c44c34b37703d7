/*
 * Edits a text at a cursor that counts UTF-16 units, while the text itself is kept as UTF-8 and
 * widened anew for each step. What is typed comes in through Write and keys through Press; both
 * end in Insert or Erase, which work out the new text, move the cursor and hand the result to
 * Change. Change stores it, has Show lay out the words again and tells the listeners. A single
 * shared reference says which field is being edited, and that field places its caret and scrolls
 * its words in each update.
 */
#include "engine/ui/control/InputField.h"

#include <unicode/brkiter.h>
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

// Set by StartEditing and emptied by StopEditing; IsEditing is a comparison with it, so no two
// fields can be edited at once.
Ref<InputField> current;

icu::UnicodeString Wide(std::string_view text) { return icu::UnicodeString::fromUTF8(icu::StringPiece(text)); }
std::string Narrow(const icu::UnicodeString& text) {
  std::string result;
  return text.toUTF8String(result);
}

// The nearest places between two characters as a reader counts them: a flag or a family is one.
icu::BreakIterator& Characters(const icu::UnicodeString& text) {
  // Made once and then shared by all calls. It refers to the text it was given last, so that text
  // has to outlive its use, and a result must be read before the next call.
  static icu::BreakIterator* const characters = [] {
    UErrorCode error = U_ZERO_ERROR;
    return icu::BreakIterator::createCharacterInstance(icu::Locale::getRoot(), error);
  }();
  characters->setText(text);
  return *characters;
}
// At the start there is nothing before, and preceding gives the negative DONE, which becomes 0.
int Before(const icu::UnicodeString& text, int place) { return std::max(Characters(text).preceding(place), 0); }
int After(const icu::UnicodeString& text, int place) {
  const int next = Characters(text).following(place);
  return next == icu::BreakIterator::DONE ? text.length() : next;
}
// Where the backspace key gets to. It takes back single marks of a letter, as Thai has them, but never a part of an
// emoji.
int TakenBack(const icu::UnicodeString& text, int place) {
  // An "e" with a separate accent is one character of two code points: from place 2 only the
  // accent goes, and place 1 is returned. A family of three joined emoji goes as a whole, all
  // eight units.
  const int before = Before(text, place);
  return u_hasBinaryProperty(text.char32At(before), UCHAR_EMOJI) ? before : text.moveIndex32(place, -1);
}

// On a field that is being edited, while not all of its lines are in sight: a finger moves them.
class LinesUnderFinger : public Component, public IDrag {
 public:
  void OnDrag(const Pointer& pointer) override {
    // Both ends of the step go through the inverse, so the way is in the field's own units however
    // it is scaled or turned.
    const Affine2 inside = GetObject().GetTransform().World().Inverse();
    const Vector2 step = inside.Apply(pointer.position) - inside.Apply(pointer.position - pointer.delta);
    // Several drags within one frame add up. The first one also gives way a value, which takes the
    // lines from the cursor until Show resets it.
    way = way.value_or(0) + step.y;
  }
  bool WantsDrag(const Pointer& pointer) const override {
    const Vector2 drag = pointer.position - pointer.pressPosition;
    return std::abs(drag.y) > std::abs(drag.x);
  }

  // Up, since the last frame. None: the lines follow the cursor.
  std::optional<float> way;
};

}  // namespace

Ref<InputField> InputField::Current() { return current; }

// Looks the child up at each call and gives an empty reference when it is missing, so callers
// check before they use it.
Ref<Text> InputField::Part(std::string_view name) const {
  const auto child = GetObject().Child(name);
  return child ? child->GetComponent<Text>() : Ref<Text>();
}

void InputField::SetText(std::string_view value) {
  // Ends the round when a listener of onValueChanged sets the same text again.
  if (value == text) return;
  composed.clear();
  const icu::UnicodeString before = Wide(text), now = Wide(value);
  // Whoever corrects only what follows leaves the player where they write.
  const bool isCorrected = cursor < before.length() && now.startsWith(before, 0, cursor);
  // With "abcd" and the cursor at 2, "abX" leaves it at 2, while "Xbcd" sends it to the end. A
  // cursor at the very end goes along to the new end. It has to move before Change, whose Show
  // reads it.
  MoveTo(isCorrected && IsEditing() ? cursor : now.length());
  Change(std::string(value));
}

void InputField::SetContent(Content value) {
  content = value;
  Show();
}

void InputField::StartEditing() {
  if (IsEditing() || !CanInteract() || !IsActiveAndEnabled()) return;
  // The other field ends first, with its onEndEdit, before this one takes its place in current.
  if (const auto other = Current()) other->StopEditing();
  current = this;
  MoveTo(Wide(text).length());
  const Rect area = GetObject().GetTransform().World().Bounds(GetObject().GetTransform().LocalRect());
  // The device gets the distance from the top of the screen, but the area is measured from below:
  // on a screen 1000 high, a field whose upper edge is at 300 gives 700.
  Device::StartTextInput(static_cast<int>(area.x), static_cast<int>(Screen::Size().y - area.Max().y),
                         static_cast<int>(area.width), static_cast<int>(area.height));
  Show();
  // Told last, so that a listener may call SelectAll here; OnPointerClick then leaves that
  // selection alone.
  onStartEdit();
}

void InputField::SelectAll() {
  anchor = 0;
  cursor = Wide(text).length();
  Show();
}

void InputField::StopEditing() {
  if (!IsEditing()) return;
  // What is still being composed becomes part of the text. The exchange empties composed first, or
  // Show would draw it a second time beside the inserted one.
  Insert(std::exchange(composed, {}));
  MoveTo(cursor);
  // Emptied before onEndEdit is told, so that a listener finds the edit over and another
  // StopEditing returns at once.
  current = nullptr;
  Device::StopTextInput();
  if (caret) {
    // Takes the words back to where they stood. It reads the size of the caret, so it has to come
    // before the caret is destroyed.
    ScrollTo(0, 0);
    caret->Destroy();
    caret = nullptr;
  }
  Show();
  onEndEdit(text);
}

void InputField::OnPointerClick(const Pointer& pointer) {
  if (pointer.isDragging) return;
  const bool isNew = !IsEditing();
  StartEditing();
  const auto words = TextComponent();
  // The cursor stays where it is while a word is being composed, and when the listener of
  // onStartEdit has just selected something.
  if (!IsEditing() || !words || !composed.empty() || (isNew && HasSelection())) return;
  const auto& transform = words->GetObject().GetTransform();
  const Vector2 place = transform.World().Inverse().Apply(pointer.position) - transform.LocalRect().Min();
  const icu::UnicodeString all = Wide(text);
  int index = words->GetLayout().IndexAt(place);
  // The layout counts dots, one for each code point. In a password of a letter, an emoji and a
  // letter, the place after the second dot is unit 3 of the text, as the emoji takes two.
  if (IsHidden()) index = all.moveIndex32(0, index);
  // A place inside a joined character goes back to its beginning, so that nothing is written into
  // the middle of it.
  MoveTo(Characters(all).isBoundary(index) ? index : Before(all, index));
  Show();
}

// A hidden text shows one dot for each code point.
int InputField::PlaceInWords(int index) const { return IsHidden() ? Wide(text).countChar32(0, index) : index; }

void InputField::OnUpdate() {
  if (IsEditing()) ShowCaret();
}

void InputField::ShowCaret() {
  static constexpr double Blink = 1;
  static constexpr float Width = 2;
  const auto words = TextComponent();
  if (!words) return;
  if (!caret) {
    // A child of the words, so it moves along when ScrollTo shifts them.
    caret = SceneObject::Create("caret", &words->GetObject());
    const auto line = caret->AddComponent<Image>();
    line->SetSprite(nullptr);
    line->SetTouchable(false);
    caret->GetTransform().SetPivot({0, 0});
    caret->GetTransform().SetAnchors({0, 0}, {0, 0});
  }
  const auto hint = Placeholder();
  const Rect place = hint && hint->IsEnabled()
                         ? hint->GetLayout().CaretAt(0)  // in front of it, also where it stands in the middle
                         : words->GetLayout().CaretAt(PlaceInWords(cursor) + Wide(composed).length());
  caret->GetTransform().SetAnchoredPosition(place.Min());
  caret->GetTransform().SetSizeDelta({Width, place.height});
  // Seen in the first half of each second: at 3.2 the remainder 0.2 is below 0.5, at 3.7 it is
  // not.
  caret->GetComponent<Image>()->SetColor(words->Color().WithAlpha(std::fmod(Time::UnscaledNow(), Blink) < Blink / 2));
  const Vector2 box = words->GetLayout().Box();
  if (lines == Lines::Single) {
    ScrollTo(place.x + Width, box.x);
  } else {
    // How far the last line reaches below the box, whose lower edge is at 0: a caret at -40 means
    // that 40 are hidden.
    const float hidden = std::max(0.0f, -words->GetLayout().CaretAt(Wide(words->GetText()).length()).y);
    const auto finger = GetObject().NeedComponent<LinesUnderFinger>();
    finger->SetEnabled(hidden > 0);
    // The exchange leaves 0 rather than nothing, so the lines stay where the finger left them.
    // With a room of 0 and the caret's height added, ScrollTo lands exactly on the wanted place:
    // scrolled at -30 and a way of 10 give -40, if at least 40 are hidden.
    if (finger->way)
      ScrollTo(std::clamp(std::exchange(*finger->way, 0) - scrolled, 0.0f, hidden) + place.height, 0);
    else
      ScrollTo(box.y - place.y, box.y);
  }
  // Show throws the bars away at each change, so they are built once per change and not in each
  // frame.
  if (HasSelection() && !selection) ShowSelection(*words);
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
  const int first = PlaceInWords(std::min(anchor, cursor)), end = PlaceInWords(std::max(anchor, cursor));
  const auto starts = LineStarts(layout);
  // With lines that start at 0, 10 and 20, a selection from 5 to 15 covers the first from 5 to the
  // right edge, the second from 10 to the caret at 15, and the third not at all. An end of exactly
  // 10 also fills the first line, because the caret at 10 already stands in the second.
  for (size_t i = 0; i < starts.size(); i++) {
    const bool isLast = i + 1 == starts.size();
    const int from = std::max(starts[i], first);
    const bool goesOn = !isLast && end >= starts[i + 1];
    if (from < end && (isLast || from < starts[i + 1]))
      cover(layout.CaretAt(from), goesOn ? layout.Bounds().Max().x : layout.CaretAt(end).x);
  }
}

// Along the line, or down the lines when there are several. The caret ends at that place.
void InputField::ScrollTo(float place, float room) {
  const bool isSingle = lines == Lines::Single;
  const Vector2 size = caret->GetTransform().SizeDelta();
  // The near edge of the caret; place is its far edge.
  const float first = std::max(place - (isSingle ? size.x : size.y), 0.0f);
  // Moves no further than needed. In a room of 100, a caret 2 wide that ends at 150 gives -50;
  // when it then goes back to end at 22, -20 brings its near edge to the border. The inner max
  // keeps the upper bound from falling below the lower one, which clamp requires.
  const float to = std::min(0.0f, std::clamp(scrolled, -first, std::max(room - place, -first)));
  const float step = to - std::exchange(scrolled, to);
  auto& transform = TextComponent()->GetObject().GetTransform();
  // Adds just the difference, so the position that the words had of their own is kept under the
  // scrolling.
  transform.SetAnchoredPosition(transform.AnchoredPosition() + (isSingle ? Vector2{step, 0} : Vector2{0, -step}));
}

void InputField::Write(const TextEvent& event) {
  composed.clear();
  if (event.composing) {
    // The composed word replaces the selection as soon as it has a letter. An empty one leaves the
    // selection as it is.
    if (HasSelection() && !event.text.empty()) Erase(std::min(anchor, cursor), std::max(anchor, cursor));
    composed = event.text;
    // Listeners hear nothing yet, since text is unchanged until the word is written for good.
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
    case Content::Password:
      // A line break is a control character too, so it is decided before the check that would
      // refuse it.
      if (c == '\n') return lines == Lines::Several;
      return !u_iscntrl(c) || u_hasBinaryProperty(c, UCHAR_EMOJI_COMPONENT);  // which also joins several to one
    case Content::Integer: return isDigit || isMinus;
    case Content::Decimal: return isDigit || isMinus || (c == '.' && text.find('.') == text.npos);
    case Content::Alphanumeric: return isDigit || isLetter;
    // The lower bound also keeps out 0, for which strchr would find the end of the string and say
    // yes.
    case Content::Email: return isDigit || isLetter || (c > ' ' && c < 127 && std::strchr("@.!#$%&'*+-/=?^_`{|}~", c));
    case Content::Pin: return isDigit;
  }
  return false;
}

// Goes through the text one whole character at a time and drops the code points that Accepts
// refuses. The first character that passes replaces the selection; if none does, the selection
// stays.
void InputField::Insert(const std::string& written) {
  const icu::UnicodeString source = Wide(written);
  icu::UnicodeString all = Wide(text);
  for (int i = 0, next; i < source.length(); i = next) {
    const int place = std::min(anchor, cursor), selected = std::abs(cursor - anchor);
    icu::UnicodeString character;
    for (next = After(source, i); i < next; i = source.moveIndex32(i, 1))
      if (Accepts(source.char32At(i), place)) character.append(source.char32At(i));
    if (character.isEmpty() || u_hasBinaryProperty(character.char32At(0), UCHAR_DEFAULT_IGNORABLE_CODE_POINT))
      continue;  // nobody would see it
    // A character goes in whole or not at all: with a limit of 5 and four units written, an emoji
    // of two ends the loop, and what follows it is dropped as well. Selected units do not count,
    // as they are about to be replaced.
    if (characterLimit > 0 && all.length() - selected + character.length() > characterLimit) break;
    all.replace(place, selected, character);
    MoveTo(place + character.length());
  }
  // Called once after the loop, so a longer piece of text is told as one change.
  Change(Narrow(all));
}

void InputField::Erase(int from, int to) {
  icu::UnicodeString all = Wide(text);
  all.remove(from, to - from);
  MoveTo(from);
  Change(Narrow(all));
}

void InputField::Press(const EditKeyEvent& event) {
  const icu::UnicodeString all = Wide(text);
  const bool isSelected = HasSelection();
  const int from = std::min(anchor, cursor), to = std::max(anchor, cursor);
  // When the key selects, the anchor stays and just the cursor moves, which makes the selection
  // grow or shrink.
  const auto go = [&](int place) {
    cursor = place;
    if (!event.selects) anchor = place;
    Show();
  };
  switch (event.key) {
    case EditKey::Backspace: return Erase(isSelected ? from : TakenBack(all, cursor), to);
    case EditKey::Delete: return Erase(from, isSelected ? to : After(all, cursor));
    // Without selecting, the arrow first lets go of a selection and goes to its end on that side,
    // not one character further.
    case EditKey::Left: return go(isSelected && !event.selects ? from : Before(all, cursor));
    case EditKey::Right: return go(isSelected && !event.selects ? to : After(all, cursor));
    case EditKey::Home: return go(0);
    case EditKey::End: return go(all.length());
    case EditKey::Enter: return lines == Lines::Several ? Insert("\n") : StopEditing();
    case EditKey::SelectAll:
      if (composed.empty()) SelectAll();  // or the word that is being composed would take the place of all
      return;
    case EditKey::Copy:
    case EditKey::Cut:
      // Hidden text is neither copied nor cut, so it does not get to the clipboard from here.
      if (!isSelected || IsHidden()) return;
      Device::SetClipboard(Narrow(all.tempSubStringBetween(from, to)));
      if (event.key == EditKey::Cut) Erase(from, to);
  }
}

void InputField::Change(std::string value) {
  const bool isSame = value == text;
  text = std::move(value);
  // Also needed when the text is the same, because the cursor or the composed word may have
  // changed.
  Show();
  if (!isSame) onValueChanged(text);
}

// Brings words, hint and selection in line with the fields. Everything that changes text,
// composed, cursor or anchor on a visible field has to end here.
void InputField::Show() {
  if (selection) selection->Destroy();
  selection = nullptr;
  if (const auto finger = GetObject().GetComponent<LinesUnderFinger>()) {
    // After a change the lines follow the cursor again, wherever the finger had moved them.
    finger->way.reset();
    if (!IsEditing()) finger->SetEnabled(false);
  }
  icu::UnicodeString shown = Wide(text);
  if (IsHidden()) shown = icu::UnicodeString(shown.countChar32(), 0x2022, shown.countChar32());
  // The composed word is shown at the cursor without being in the text, which also makes the hint
  // disappear. Dots can be fewer than the units that the cursor counts, hence the min.
  shown.insert(std::min<int>(cursor, shown.length()), Wide(composed));
  if (const auto words = TextComponent()) words->SetText(Narrow(shown));
  if (const auto hint = Placeholder()) hint->SetEnabled(shown.isEmpty());
}

void InputField::OnEnable() {
  Selectable::OnEnable();
  if (const auto words = TextComponent()) {
    TextStyle style = words->Style();
    style.isRich = false;
    // Read here and not in SetLines, so the wrapping of an enabled field follows a new value when
    // it is next enabled.
    style.wraps = lines == Lines::Several;
    words->SetStyle(style);
  }
  Show();
}
void InputField::OnDisable() {
  Selectable::OnDisable();
  // A field that is switched off during an edit still takes in the composed word and tells
  // onEndEdit.
  StopEditing();
}

void InputField::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const InputField&>(original);
  text = other.text;
  // The copy gets the cursor without the selection; caret, composed word and scrolling stay with
  // the original.
  MoveTo(other.cursor);
  characterLimit = other.characterLimit;
  content = other.content;
  lines = other.lines;
  filter = other.filter;
}

}  // namespace Engine
