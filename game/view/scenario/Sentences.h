#pragma once
#include "game/global/language/LocalizedViews.h"
#include "game/view/common/text/TextBase.h"

// Rows of text as stories and poems have them.
namespace Varek::View::Scenario {

// A text that is dealt out to rows, breaking at its spaces.
class RowFiller {
 public:
  using Measure = std::function<float(const std::string& piece)>;  // with a space behind it

  RowFiller(const std::string& text, Measure measure);
  // By a text that is not shown.
  static Measure MeasureWith(const Ref<BaseText>& ruler, int fontSize);

  bool IsDone() const { return next == pieces.size(); }
  // What still fits into a row that is so full, and makes it fuller. An empty row takes a piece however wide that is.
  std::string Fill(float& rowWidth, float limitWidth);

 private:
  std::vector<std::string> pieces;
  size_t next = 0;
  Measure measure;
};

// Pieces of text side by side on one baseline, in the middle. A row that is too long shrinks.
class SentenceRow : public Component {
 public:
  Ref<BaseText> Add(const Ref<BaseText>& original, const std::string& text, int fontSize);
  void Arrange();  // after a change of its texts
};

// The rows of a page, from the top down. A page that is too high shrinks.
class SentenceColumn : public Component {
 public:
  float Width() const { return GetObject().GetTransform().Size().x; }
  void SetEnglish(bool value) { isReplaceEnglish = value; }  // English stands in for the player's language
  bool Wraps() const;                                        // Thai has no spaces between its words
  int GetLanguageTextSize(LanguageTextSetting::eTextType textType) const;

  Ref<SentenceRow> AddRow();
  void AddSeparator();
  void Arrange();
  void Clear();

 private:
  WIRED_SELF(LanguageTextSetting, textSetting);
  AUTHORED(float, lineSeparator, 30.0f);  // its height
  AUTHORED(bool, isCentred, true);        // else the rows hang from the top

  std::vector<Ref<SentenceRow>> rows;  // none for a separator
  bool isReplaceEnglish{};
};

// A piece of text is hidden until one of these has brought it in.
namespace TextAnimation {
void Reveal(const SceneObject& piece);
void ShowAtOnce(const SceneObject& piece);
void Dismiss(const SceneObject& piece);  // one that has not come yet stays away
}  // namespace TextAnimation

// Those of the object and of all below it; the rest of the game's go on.
void CompleteTweens(SceneObject& root);

}  // namespace Varek::View::Scenario
