/*
 * Breaks text at its spaces into stretches that fit a row, sets the pieces of a row side by side
 * on one baseline, and stacks the rows into a column that shrinks when it is higher than its own
 * box. RowFiller measures with a separate ruler text and hands out one stretch per Fill, while
 * rows and columns measure the finished pieces again, so Arrange has to follow a change of text.
 * The column arranges each row before it reads that row's height. The functions at the end work on
 * the animator of a single piece and on the tweens of a whole tree.
 */
#include "game/view/scenario/Sentences.h"

#include "engine/data/Text.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Scenario {

namespace {

constexpr float rowHeight = 1.6f, baselineBelowMiddle = 0.38f;  // in sizes of the font
constexpr double scenarioTextAnimationLastFrame = 1.833333;

// A text's own width leaves out the spaces at its end.
float WidthWithSpaces(Text& text) {
  const std::string words = text.GetText();
  if (!words.ends_with(' ')) return text.PreferredWidth();
  // A bar behind the words makes their trailing spaces count: if "|" is 4 wide and "ab |" is 30,
  // the words take 26. The text itself is used for measuring, so its words are put back before
  // returning.
  text.SetText("|");
  const float ofStop = text.PreferredWidth();
  text.SetText(words + "|");
  const float width = text.PreferredWidth() - ofStop;
  text.SetText(words);
  return width;
}

}  // namespace

RowFiller::RowFiller(const std::string& text, Measure measure)
    : pieces(Split(text, " ")), measure(std::move(measure)) {}

RowFiller::Measure RowFiller::MeasureWith(const Ref<BaseText>& ruler, int fontSize) {
  ruler->SetBaseText(" ", fontSize);
  // The width of a space is measured once, here, and added to every piece. The returned function
  // keeps its own reference to the ruler and overwrites its text with each call.
  return [=, space = WidthWithSpaces(*ruler->m_BaseText)](const std::string& piece) {
    return ruler->SetBaseText(piece, fontSize) + space;
  };
}

std::string RowFiller::Fill(float& rowWidth, float limitWidth) {
  std::string taken;
  while (!IsDone()) {
    const float width = measure(pieces[next]);
    // A piece that would reach the limit stays for the next row: at a limit of 100, a row at 60
    // refuses a piece that measures 40 with its space. The result can then be an empty string, and
    // the caller has to go on with a rowWidth of 0, at which the first piece is taken whatever its
    // width.
    if (rowWidth > 0 && rowWidth + width >= limitWidth) break;
    rowWidth += width;
    taken += pieces[next++];
    // The space is added before it is known whether the next piece still fits, so a stretch can
    // end in a space. Only the last piece of the whole text goes without.
    if (!IsDone()) taken += ' ';
  }
  return taken;
}

Ref<BaseText> SentenceRow::Add(const Ref<BaseText>& original, const std::string& text, int fontSize) {
  const auto piece = AddCopy(original, &GetObject());
  piece->SetBaseText(text, fontSize);
  return piece;
}

void SentenceRow::Arrange() {
  const auto pieces = GetObject().GetComponentsInChildren<BaseText>(true);
  float width = 0, largest = 0;
  for (const auto& piece : pieces) {
    Text& text = *piece->m_BaseText;
    // Spaces at the very end of the row are left out, or they would push the centred words to the
    // left. Between pieces they have to count, or the words would touch.
    const float own = piece == pieces.back() ? text.PreferredWidth() : WidthWithSpaces(text);
    piece->GetObject().GetTransform().SetSize({own, text.FontSize() * rowHeight});
    width += own;
    // A word that begins in the next row leaves an empty piece here.
    if (own > 0 || pieces.size() == 1) largest = std::max(largest, text.FontSize());
  }
  float left = -width / 2;
  for (const auto& piece : pieces) {
    Transform& place = piece->GetObject().GetTransform();
    // Smaller pieces are lowered until the baselines meet. Beside a size of 40, a piece of 20
    // moves by (20 - 40) * 0.38 = -7.6, and its own baseline lies another 7.6 below its middle,
    // which gives the 15.2 of the large one.
    place.SetAnchoredPosition(
        {left + place.Size().x / 2, (piece->m_BaseText->FontSize() - largest) * baselineBelowMiddle});
    left += place.Size().x;
  }
  // The row must stand below a SentenceColumn, whose width is the limit. Size keeps the unscaled
  // measures and only the scale shrinks, so the column stacks a shrunken row by its full height.
  const float room = GetComponentInParent<SentenceColumn>()->Width();
  const float scale = width > room ? room / width : 1;
  GetObject().GetTransform().SetSize({width, largest * rowHeight});
  GetObject().GetTransform().SetScale({scale, scale});
}

bool SentenceColumn::Wraps() const { return isReplaceEnglish || LocalizationManager::Language() != LanguageType::TH; }

int SentenceColumn::GetLanguageTextSize(LanguageTextSetting::eTextType textType) const {
  return textSetting->GetLanguageTextSize(isReplaceEnglish ? LanguageType::EN : LocalizationManager::Language(),
                                          textType);
}

Ref<SentenceRow> SentenceColumn::AddRow() {
  return rows.emplace_back(SceneObject::Create("sentence", &GetObject())->AddComponent<SentenceRow>());
}

void SentenceColumn::AddSeparator() { rows.emplace_back(); }

void SentenceColumn::Arrange() {
  const auto heightOf = [this](const Ref<SentenceRow>& row) {
    return row ? row->GetObject().GetTransform().Size().y : lineSeparator.Get();
  };
  float height = 0;
  for (const auto& row : rows) {
    if (row) row->Arrange();
    height += heightOf(row);
  }
  const float room = GetObject().GetTransform().Size().y;
  // Positions count from the middle, upwards. Rows of 300 in a room of 500 start at 150 when
  // centred and at 250 when they hang from the top. Rows of 600 start at 300 either way, which the
  // scale of 5/6 below brings back to 250.
  float top = (isCentred ? height : std::max(height, room)) / 2;
  for (const auto& row : rows) {
    if (row) row->GetObject().GetTransform().SetAnchoredPosition({0, top - heightOf(row) / 2});
    top -= heightOf(row);
  }
  const float scale = height > room ? room / height : 1;
  GetObject().GetTransform().SetScale({scale, scale});
}

void SentenceColumn::Clear() { DestroyCopies(rows); }

void TextAnimation::Reveal(const SceneObject& piece) { piece.GetComponent<Animator>()->Play("ScenarioTextAnimation"); }

void TextAnimation::ShowAtOnce(const SceneObject& piece) {
  const auto animator = piece.GetComponent<Animator>();
  const AnimatorStateInfo state = animator->CurrentState();
  // A state without length means that no animation has begun, so the entrance is played from its
  // last frame. Otherwise the current state is kept and moved ahead, so a piece on its way out is
  // not brought in again.
  animator->Play(state.length > 0 ? state.name : "ScenarioTextAnimation", 0, scenarioTextAnimationLastFrame);
}

void TextAnimation::Dismiss(const SceneObject& piece) {
  const auto animator = piece.GetComponent<Animator>();
  if (animator->CurrentState().length > 0) animator->Play("ScenarioTextBackAnimation");
}

void CompleteTweens(SceneObject& root) {
  Tween::Kill(root, true);
  for (SceneObject* child : root.Children()) CompleteTweens(*child);
}

}  // namespace Varek::View::Scenario
