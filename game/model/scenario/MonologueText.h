#pragma once
#include "engine/core/scene/SceneObject.h"
#include "engine/data/Json.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Model::Scenario {

// A run of text in one style.
struct WordObject {
  std::string word;
  bool isBig{}, isRed{};
  int bgSpriteIdx = -1;      // the background that comes with it
  Ref<SceneObject> gameObj;  // once the page is laid out; of a word that wraps, its last piece
};

struct LineObject {
  // Cuts at the marks of big words: "until <word_r>dawn</>". A broken mark ends the line, and the log names its source.
  static LineObject Cut(std::string_view text, std::string_view source = "");
  static LineObject Read(const Json& line);

  std::string line;
  std::vector<WordObject> splitedWords;
};

struct ParagraphObject {
  static ParagraphObject Of(std::span<const Quarn::TranslateData> lines);
  static ParagraphObject Read(const Json& paragraph);  // with its words spelled out

  std::vector<LineObject> lineObjs;
};

struct BgChangeTiming {
  float bgChangeTime{};
  int bgSpriteIdx = -1;
  float fadeOutTime = 1, fadeInTime = 1;  // speeds of the two animations
};

struct SeOption {
  float startTime{};
  std::string cueSheet, cueName;
};

struct VibrationOption {
  float startTime{};
};

struct AnimationOption {
  float startTime{};
  std::string name;  // a state of the background
};

struct StopBgmOption {
  float stopTime{};
};

// What still happens after the player has asked for the whole page at once.
struct SkipOption {
  bool bgChangeAlive{}, stopBgmAlive{}, playSeAlive{};
};

// A page of a story: what its row says about the looks, with its lines in the player's language.
struct MonologueText {
  // The lines may come in any order. None when the text is no page.
  static std::optional<MonologueText> Read(std::string_view storyText, std::vector<Quarn::TranslateData> lines);

  Color backgroundColor;
  float bgAlpha = -1;  // from 0 on the background has its fainter animations
  std::vector<BgChangeTiming> bgChangeTiming;
  std::vector<Vector2> backgroundPosition;
  std::vector<ParagraphObject> paragraphList;
  SeOption seOption;
  std::optional<VibrationOption> vibOption;
  std::optional<AnimationOption> animationOption;
  int specialActionId{};
  std::optional<StopBgmOption> stopBgmOption;
  SkipOption skipOption;
};

}  // namespace Varek::Model::Scenario

namespace Varek {
using Model::Scenario::MonologueText;
using Model::Scenario::ParagraphObject;
using Model::Scenario::WordObject;
}  // namespace Varek
