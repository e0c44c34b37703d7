/*
 * Defines the numbers by which the character talk event knows its speakers, feelings, movements
 * and screen effects, with tables from a speaker to a text id and from a speed to a duration. The
 * helpers take plain ints: two cast them to CharaType and compare, the third uses its number as an
 * index.
 */
#pragma once
#include <iterator>
#include <utility>

#include "game/Varek.h"

namespace Varek::Controller::CharaTalkEvent {

enum class SECueName { OK, Cancel, Normal, Popup, Decision };

struct CharaTalkEventDefineClass {
  // Gurdian and ZeravaBro count on from User, so they are 100 and 101, the keys that charaNameDic
  // uses. A value inserted between them would break that match.
  enum class CharaType { Snow = 2, Casimir = 4, Zerava = 7, Zizozir = 14, User = 99, Gurdian, ZeravaBro };
  enum class LevelButtonStatus { Uncleared, Cleared, NoRight };
  enum class EmotionType { Delight = 1, Sad, Panic };
  // Jump is set to 7, so 6 has no name, and the fades follow as 8 and 9.
  enum class ReactionType {
    ZoomInMax = 1,
    ZoomInSecond,
    ZoomNormal,
    ZoomOutSecond,
    ZoomOutMax,
    Jump = 7,
    FadeIn,
    FadeOut
  };
  // Runs from 1 to 9 and starts again at 81, which makes the ZeravaBro effects 81 to 84.
  enum class EffectType {
    WhiteFadeIn = 1,
    WhiteFadeOut,
    BlackFadeIn,
    BlackFadeOut,
    Shake,
    Positive,
    Negative,
    Clear,
    GetTitle,
    ZeravaBro_FadeIn = 81,
    ZeravaBro_MoveRight,
    ZeravaBro_ZoomMax,
    ZeravaBro_ZoomNormal
  };
  enum class SelectionType { select1 = 1, select2 };
  enum class FaceType { Type001 = 1, Type002, Type003, Type004 };

  static constexpr float effectSpeed[] = {0, 0.5f, 0.7f, 1, 1.5f, 2, 3, 4, 5};  // seconds
  // The speakers of the name plates, with the texts of their names.
  static constexpr std::pair<int, int> charaNameDic[] = {{2, 20869},   {4, 20865},    {7, 918463},
                                                         {14, 918464}, {100, 918465}, {101, 918466}};
  // Has no entry for 100 and 101, though both have a name above, so a lookup must allow for a
  // miss.
  static constexpr std::pair<int, int> titleText[] = {{2, 52818}, {4, 52819}, {7, 52820}, {14, 52821}};
  static constexpr float waitEffDefaultTime = 0.5f, jumpPower = 60;
  static constexpr int jumpNum = 2;
  static constexpr const char *otherAssetbundleName = "charatalkevent/other", *otherResourceNameBg = "bg",
                              *otherResourceNameTable = "table", *zeravaBroResourceName = "zerava_bro",
                              *tutorialAssetbundleName = "charatalkevent/tutorial";
  static constexpr const char* tutorialResources[] = {"tutorial_01", "tutorial_02", "tutorial_03"};

  static constexpr bool IsZerava(int charaId) { return CharaType(charaId) == CharaType::Zerava; }
  // Rules out 99 alone: a number without a CharaType, such as 5, also gives true.
  static constexpr bool IsCharaId(int charaId) { return CharaType(charaId) != CharaType::User; }
  // A speed that the list doesn't have is none.
  static constexpr float DurationOf(int speed) {
    // Speed 2 gives 0.7 and speed 8 gives 5, while -1 and 9 give 0. The size is signed, so a
    // negative speed compares correctly.
    return speed >= 0 && speed < std::ssize(effectSpeed) ? effectSpeed[speed] : 0;
  }
};

}  // namespace Varek::Controller::CharaTalkEvent

namespace Varek {
using Controller::CharaTalkEvent::CharaTalkEventDefineClass;
}  // namespace Varek
