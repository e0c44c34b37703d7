#pragma once
#include "engine/device/InputEvents.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Selectable.h"

namespace Engine {

// A text that the player writes, with the system's input method. Its children "text" and "placeholder" show it.
class InputField : public Selectable, public IPointerClick {
 public:
  enum class Content { Standard, Integer, Decimal, Alphanumeric, Email, Password, Pin };
  enum class Lines { Single, Several };

  Event<> onStartEdit;
  Event<const std::string&> onValueChanged;
  // The edit is over: Enter in a single line, a touch elsewhere (before whatever was touched hears of it), the back key
  // or StopEditing.
  Event<const std::string&> onEndEdit;

  const std::string& GetText() const { return text; }
  void SetText(std::string_view value);

  // In UTF-16 units; 0 for none.
  int CharacterLimit() const { return characterLimit; }
  void SetCharacterLimit(int value) { characterLimit = value; }
  void SetContent(Content value);
  // Of the characters that the content allows, only those for which this is true are written.
  void SetFilter(std::function<bool(int32_t character)> value) { filter = std::move(value); }
  void SetLines(Lines value) { lines = value; }
  Ref<Text> TextComponent() const { return Part("text"); }
  Ref<Text> Placeholder() const { return Part("placeholder"); }

  bool IsEditing() const { return Current() == this; }
  void StartEditing();
  void StopEditing();
  // What the player writes next takes the place of all that stands here. A touch sets the cursor again, but for the one
  // that starts the edit.
  void SelectAll();
  // The one that is being edited, if any.
  static Ref<InputField> Current();

  void OnPointerClick(const Pointer& pointer) override;
  // What the player writes while this is edited.
  void Write(const TextEvent& event);
  void Press(const EditKeyEvent& event);

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;
  void OnCopied(const Component& original) override;

 private:
  bool IsHidden() const { return content == Content::Password || content == Content::Pin; }
  void MoveTo(int index) { cursor = anchor = index; }
  int PlaceInWords(int index) const;
  bool HasSelection() const { return anchor != cursor; }
  void ShowCaret();
  void ShowSelection(const Text& words);
  void ScrollTo(float caret, float width);
  Ref<Text> Part(std::string_view name) const;
  bool Accepts(int32_t character, int at) const;
  void Insert(const std::string& written);
  void Erase(int from, int to);
  void Change(std::string value);
  void Show();

  std::string text;
  std::string composed;  // by the input method, not a part of the text yet
  int cursor = 0;        // in UTF-16 units
  int anchor = 0;        // the other end of what is selected
  int characterLimit = 0;
  Ref<SceneObject> caret, selection;
  float scrolled = 0;  // how far the words are moved so that the caret stays in sight
  Content content = Content::Standard;
  std::function<bool(int32_t)> filter;
  Lines lines = Lines::Single;
};

}  // namespace Engine
