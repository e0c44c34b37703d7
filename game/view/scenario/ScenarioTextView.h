#pragma once
#include "game/model/scenario/MonologueText.h"
#include "game/view/scenario/ScenarioPageViews.h"
#include "game/view/scenario/Sentences.h"

namespace Varek::View::Scenario {

class ScenarioBackgroundView;

// A big word within its row.
class BigWordText : public WordText {
 public:
  void MakeRed() { m_BaseText->SetColor(redColor); }
  void Glow(bool isRed);

 private:
  void OnCreate() override;

  WIRED_SELF(ScenarioWordTextView, view);
  AUTHORED(Color, redColor);
};

class SuperBigWord : public Component {
 public:
  WIRED(Text, text);
};

// Scatters big words once more over the screen, in lettering that fills it. Its own size is the canvas they stand on.
class SuperBigLettering : public Component {
 public:
  enum class Area { Up, Down };
  enum class SuperBigArea { LeftUp, RightUp, LeftDown, RightDown };
  static constexpr int leftEnd = 640, topEnd = 1136;

  void SuperBigWordAnimPlay(const std::string& text, int fontSize);
  void Clear();

 private:
  Routine SetSuperBigWordPosition(std::vector<std::string> texts, int fontSize);
  // Of the upper left corner, with y downwards.
  Vector2 PlaceOfWord(Transform& word, Vector2 size);
  Vector2 PlaceOfCharacter(Vector2 size);

  WIRED_TEMPLATE(SuperBigWord, superBigWordPrefab);

  std::vector<Ref<SuperBigWord>> words;
  Area currentArea = Area::Up;
  SuperBigArea currentSuperBigArea = SuperBigArea::RightUp;
};

// The words of a story's page: lays them out hidden, and brings them in paragraph by paragraph.
class ScenarioTextView : public Component {
 public:
  void GenerateWord(const MonologueText& page, bool isReplaceEnglish);
  // The background keeps step with the words.
  void Play(const Ref<ScenarioBackgroundView>& background, Callback<> onPlayEnd);
  void Stop();
  void ShowAtOnce();
  void Dismiss();
  void Clear();

  WIRED(SuperBigLettering, wordContainer);
  WIRED(SceneObject, fireEffect);
  WIRED(SentenceColumn, sentenceContainer);

 private:
  void LayOut(Model::Scenario::LineObject& line);
  Ref<SceneObject> AddPiece(SentenceRow& row, const WordObject& word, const std::string& text);
  int SizeOf(const WordObject& word) const;

  Routine PlayAnimation(Callback<> onPlayEnd);
  Routine PlayParagraph(const ParagraphObject& paragraph, bool isLast);
  Routine PlayBigFontAnimation();
  void RevealBig(const WordObject& word);
  void RevealPlain(const WordObject& word);
  Routine Pt3Play(WordObject word);

  WIRED_TEMPLATE(BaseText, baseTextPrefab);
  WIRED_TEMPLATE(BigWordText, wordTextPrefab);

  Ref<ScenarioBackgroundView> background;
  std::vector<ParagraphObject> paragraphs;
  std::vector<Ref<SceneObject>> playSentenceChildList;
  std::vector<WordObject> _AdditionalWordObjects;  // the pieces of wrapped words, but their last ones
};

}  // namespace Varek::View::Scenario
