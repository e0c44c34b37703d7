/*
 * Lays out the words of a scenario page in rows and brings them in over time, along with the
 * background and some very large lettering. GenerateWord copies the page and makes a text piece
 * for each word, or several where a word breaks across rows. Play then runs two tasks side by
 * side, one for the pieces and one for the lettering. Both use the gameObj that the layout stored
 * in the words, so GenerateWord must come first. ShowAtOnce cuts the tasks short, and Clear
 * empties the view for another page.
 */
#include "game/view/scenario/ScenarioTextView.h"

#include "engine/core/Random.h"
#include "engine/data/Text.h"
#include "game/view/common/Copies.h"
#include "game/view/scenario/ScenarioBackgroundView.h"

namespace Varek::View::Scenario {

namespace {

using SuperBigAniType = LocalizationManager::SuperBigAniType;

constexpr double bigWordAnimationDelay = 0.8, plainTextDelay = 1, closingDelay = 3;
constexpr double bigWordPlayInterval = 1.2, bigFontAnimationSequenceDelay = 0.6;
constexpr float superBigMargin = 20;

std::vector<WordObject> WordsOf(const ParagraphObject& paragraph, bool isBig) {
  std::vector<WordObject> words;
  for (const auto& line : paragraph.lineObjs)
    for (const auto& word : line.splitedWords)
      if (word.isBig == isBig) words.push_back(word);
  return words;
}

// Where something of that length may begin between two edges; what is too long ends at the second.
float Within(int from, int to, float length) {
  // Between 200 and 400, a length of 100 may begin from 200 to 300. A length of 250 begins at 150,
  // before the first edge, and one of 450 would give -50, which is raised to 0.
  const int last = to - static_cast<int>(length);
  return static_cast<float>(last > from ? Random::Range(from, last) : std::max(last, 0));
}

}  // namespace

void BigWordText::OnCreate() {
  WordText::OnCreate();
  // The first sibling is drawn first, so the glow lies behind the word.
  GetObject().Child("light")->SetAsFirstSibling();
}

void BigWordText::Glow(bool isRed) {
  Transform& light = view->Light();
  if (isRed) {
    // A red word gets a glow twice its own width. For other words the light is shrunk to nothing,
    // and only the animation plays.
    light.SetSize({2 * GetObject().GetTransform().Size().x, light.Size().y});
  } else {
    light.SetScale({0, 0});
  }
  GetComponent<Animator>()->Play("ScenarioWordAnimation2");
}

// --- The lettering

void SuperBigLettering::SuperBigWordAnimPlay(const std::string& text, int fontSize) {
  const std::string word = Trim(text);
  // Counted in UTF-16 units, so a character outside the basic plane counts as two. A longer text
  // gets no lettering at all.
  if (Utf16Length(word) > LocalizationManager::superBigAniMaxCount) return;
  std::vector<std::string> texts;
  if (LocalizationManager::superBigAniType == SuperBigAniType::EachWord) {
    texts.push_back(word);
  } else {
    // Going by code points keeps characters of several bytes whole.
    for (const char32_t character : ToCodePoints(word)) AppendUtf8(texts.emplace_back(), character);
  }
  StartTask(SetSuperBigWordPosition(std::move(texts), fontSize));
}

Routine SuperBigLettering::SetSuperBigWordPosition(std::vector<std::string> texts, int fontSize) {
  co_await NextFrame();
  for (const auto& text : texts) {
    const auto word = words.emplace_back(AddCopy<SuperBigWord>(superBigWordPrefab));
    word->text->SetFontSize(static_cast<float>(fontSize));
    word->text->SetText(text);
    // Measured after the font size and the text are set, since the place depends on both.
    const Vector2 size = word->text->PreferredSize(TextLayout::Unlimited);
    Transform& place = word->GetObject().GetTransform();
    place.SetSize(size);
    const Vector2 corner = LocalizationManager::superBigAniType == SuperBigAniType::EachWord ? PlaceOfWord(place, size)
                                                                                             : PlaceOfCharacter(size);
    // The corner is reckoned downwards from the top, while y grows upwards, hence the minus.
    place.SetAnchoredPosition({corner.x, -corner.y});
    word->GetComponent<Animator>()->Play("ScenarioWordAnimation1");
    co_await Seconds(bigFontAnimationSequenceDelay);
  }
}

Vector2 SuperBigLettering::PlaceOfWord(Transform& word, Vector2 size) {
  // Words take turns between the upper and the lower half, starting with the upper one after
  // Clear.
  const bool isUp = currentArea == Area::Up;
  currentArea = isUp ? Area::Down : Area::Up;
  const float y = isUp ? Within(0, topEnd / 2, size.y) : Within(topEnd / 2, topEnd, size.y);
  if (size.x < leftEnd) return {Within(0, leftEnd, size.x), y};
  // A word too wide for the area is shrunk to leftEnd less the margin, so that it starts at the
  // margin and ends at leftEnd. Its y was still chosen for the full height.
  const float scale = (leftEnd - superBigMargin) / size.x;
  word.SetScale({scale, scale});
  return {superBigMargin, y};
}

Vector2 SuperBigLettering::PlaceOfCharacter(Vector2 size) {
  constexpr int quadrants = 4, width = leftEnd / 2, height = topEnd / 2;
  const int quadrant = static_cast<int>(currentSuperBigArea);
  // Chooses the quadrant for the next character. A step of 1 to 3, taken modulo 4, leads to a
  // different one: from 3, a step of 2 goes to 1.
  currentSuperBigArea = static_cast<SuperBigArea>((quadrant + Random::Range(1, quadrants)) % quadrants);
  // Quadrants run row by row: 1 is the upper right, 2 the lower left.
  const int left = quadrant % 2 * width, top = quadrant / 2 * height;
  return {Within(left, left + width, size.x), Within(top, top + height, size.y)};
}

void SuperBigLettering::Clear() {
  // A task still running would go on adding words after the copies are destroyed.
  StopAllTasks();
  DestroyCopies(words);
  currentArea = Area::Up;
}

// --- Laying out

void ScenarioTextView::GenerateWord(const MonologueText& page, bool isReplaceEnglish) {
  // The view needs its own copy, as LayOut writes the created objects into the words.
  paragraphs = page.paragraphList;
  sentenceContainer->SetEnglish(isReplaceEnglish);
  for (auto& paragraph : paragraphs) {
    for (auto& line : paragraph.lineObjs) LayOut(line);
    sentenceContainer->AddSeparator();
  }
  sentenceContainer->Arrange();
}

void ScenarioTextView::LayOut(Model::Scenario::LineObject& line) {
  if (line.splitedWords.empty()) return;
  const float limitWidth = sentenceContainer->Wraps() ? std::trunc(sentenceContainer->Width()) : INFINITY;
  auto row = sentenceContainer->AddRow();
  float rowWidth = 0;
  for (WordObject& word : line.splitedWords) {
    const Ref<BaseText> ruler = word.isBig ? Ref<BaseText>(wordTextPrefab) : baseTextPrefab;
    RowFiller filler(word.word, RowFiller::MeasureWith(ruler, SizeOf(word)));
    for (;;) {
      word.gameObj = AddPiece(*row, word, filler.Fill(rowWidth, limitWidth));
      if (filler.IsDone()) break;
      // The word did not fit, so this copy keeps the piece just made, while word goes on to the
      // next row and ends up with the last piece. A word in three pieces thus leaves two entries
      // here.
      _AdditionalWordObjects.push_back(word);
      row = sentenceContainer->AddRow();
      rowWidth = 0;
    }
  }
}

Ref<SceneObject> ScenarioTextView::AddPiece(SentenceRow& row, const WordObject& word, const std::string& text) {
  const auto piece = row.Add(word.isBig ? Ref<BaseText>(wordTextPrefab) : baseTextPrefab, text, SizeOf(word));
  if (word.isBig && word.isRed) piece->GetComponent<BigWordText>()->MakeRed();
  // Collects the parts of broken words too, so that ShowAtOnce and Dismiss reach every piece.
  return playSentenceChildList.emplace_back(&piece->GetObject());
}

int ScenarioTextView::SizeOf(const WordObject& word) const {
  return sentenceContainer->GetLanguageTextSize(word.isBig ? LanguageTextSetting::BIG : LanguageTextSetting::BASE);
}

// --- Bringing in

void ScenarioTextView::Play(const Ref<ScenarioBackgroundView>& behind, Callback<> onPlayEnd) {
  background = behind;
  StartTask(PlayAnimation(std::move(onPlayEnd)));
  // The lettering keeps its own time, and onPlayEnd does not wait for it.
  StartTask(PlayBigFontAnimation());
}

Routine ScenarioTextView::PlayAnimation(Callback<> onPlayEnd) {
  // The last paragraph is told by its address, so the loop has to go by reference. A page without
  // paragraphs just waits and calls onPlayEnd.
  for (const auto& paragraph : paragraphs) co_await PlayParagraph(paragraph, &paragraph == &paragraphs.back());
  co_await Seconds(closingDelay);
  onPlayEnd();
}

Routine ScenarioTextView::PlayParagraph(const ParagraphObject& paragraph, bool isLast) {
  // Keeps the closing word even when bigWords gives it up, so that the parts broken off from it
  // are still revealed below.
  const auto ownWords = WordsOf(paragraph, true);
  auto bigWords = ownWords;
  std::optional<WordObject> closingWord;
  // The last big word of the page is held back until the plain text is out.
  if (isLast && !bigWords.empty()) {
    closingWord = bigWords.back();
    bigWords.pop_back();
  }
  for (const auto& word : bigWords) {
    co_await Seconds(bigWordAnimationDelay);
    background->FollowWord(word.bgSpriteIdx);
    RevealBig(word);
  }
  // A piece comes once, with the paragraph that it stands in.
  for (const auto& piece : _AdditionalWordObjects) {
    if (!piece.isBig || !std::ranges::count(ownWords, piece.word, &WordObject::word)) continue;
    co_await Seconds(bigWordAnimationDelay);
    RevealBig(piece);
  }
  background->BackgroundPt1Play();
  co_await Seconds(plainTextDelay);
  for (const auto& word : WordsOf(paragraph, false)) RevealPlain(word);
  if (isLast) background->BackgroundLastPlay();
  if (!closingWord) co_return;
  background->FollowWord(closingWord->bgSpriteIdx);
  // Runs as a task of its own, so its wait overlaps the equally long one in PlayAnimation before
  // onPlayEnd.
  StartTask(Pt3Play(*closingWord));
}

void ScenarioTextView::RevealBig(const WordObject& word) {
  // A red word is not revealed here but comes with its glow, after the wait in Pt3Play.
  if (!word.isRed) return TextAnimation::Reveal(*word.gameObj);
  StartTask(Pt3Play(word));
}

void ScenarioTextView::RevealPlain(const WordObject& word) {
  background->FollowWord(word.bgSpriteIdx);
  // The parts of a broken word come in together with its last piece, which word.gameObj holds.
  for (const auto& piece : _AdditionalWordObjects)
    if (!piece.isBig && piece.word == word.word) TextAnimation::Reveal(*piece.gameObj);
  TextAnimation::Reveal(*word.gameObj);
}

// The word is taken by value, since the caller's copy may be gone before the wait is over.
Routine ScenarioTextView::Pt3Play(WordObject word) {
  co_await Seconds(closingDelay);
  word.gameObj->GetComponent<BigWordText>()->Glow(word.isRed);
  fireEffect->SetActive(true);
}

Routine ScenarioTextView::PlayBigFontAnimation() {
  std::vector<WordObject> words;
  for (const auto& paragraph : paragraphs) std::ranges::copy(WordsOf(paragraph, true), std::back_inserter(words));
  // The last big word gets no lettering, unless it is the only one on the page.
  if (words.size() > 1) words.pop_back();
  for (const auto& word : words) {
    co_await Seconds(bigWordPlayInterval);
    background->ExcuteBackgroundImageFadeAnimation(word.bgSpriteIdx, 1, 1);
    wordContainer->SuperBigWordAnimPlay(word.gameObj->GetComponent<BaseText>()->m_BaseText->GetText(),
                                        sentenceContainer->GetLanguageTextSize(LanguageTextSetting::SUPER_BIG));
  }
}

void ScenarioTextView::Stop() {
  StopAllTasks();
  // The lettering's tasks run on wordContainer, so stopping those of this view does not reach
  // them.
  wordContainer->StopAllTasks();
}

void ScenarioTextView::ShowAtOnce() {
  // Comes first, or the running tasks would go on revealing words after all are shown.
  Stop();
  wordContainer->Clear();
  for (const auto& piece : playSentenceChildList) TextAnimation::ShowAtOnce(*piece);
}

void ScenarioTextView::Dismiss() {
  for (const auto& piece : playSentenceChildList) TextAnimation::Dismiss(*piece);
}

void ScenarioTextView::Clear() {
  // The tasks use pieces that the sentence container is about to clear, so they have to end before
  // it does.
  Stop();
  wordContainer->Clear();
  sentenceContainer->Clear();
  playSentenceChildList.clear();
  _AdditionalWordObjects.clear();
}

}  // namespace Varek::View::Scenario
