#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/Particles.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

namespace Varek::View::GvgBattle {

// Words across the screen. They stay when their animator has come to an end.
class GvgBattleBannerView : public Component {
 public:
  bool IsPlaying() const { return GetObject().IsActive() && !animator->CurrentState().IsName("End"); }
  void SetWords(const std::string& text) { words->SetText(text); }

 private:
  WIRED(SceneObject, band);
  WIRED(Particles, sparks);
  WIRED(Text, words);
  WIRED_SELF(Animator, animator);
};

// Stands on while the server judges: its words come letter by letter.
class GvgBattleNowJudging : public Component {
 public:
  void Play();

 private:
  struct CharData {
    char32_t letter;
    float elapsed{};  // 0 to 1: how far it has appeared
  };

  WIRED(Image, baseImageAnimation);   // grows at the start,
  WIRED(Image, backgroundAnimation);  // and this one when all letters are there
  WIRED(Text, baseText);
  WIRED(Text, additiveText);  // glows over the other one
  AUTHORED(int, tlm, 923620);
  AUTHORED(float, timeRequired, 0.1f);
  AUTHORED(float, additiveDuration, 0.5f);  // the share of a letter's appearance that a second brings
  AUTHORED(AnimationCurve, baseTextCurve);
  AUTHORED(AnimationCurve, additiveTextCurve);
  std::vector<CharData> charList;
  size_t displayedLength{};
  float waitTimer{};

  void OnUpdate() override;
  void ShowLetters();
};

// After a battle that others watch: what fighters and spectators may do now.
class GvgBattleRealTimeResultView : public Component {
 public:
  void SetResultView(bool isParticipant);

 private:
  WIRED(Text, textBody01);
  WIRED(Text, textBody02);
  WIRED(Text, textCaution);
};

// How a guild battle ends. What it shows stays until the screen goes.
class GvgBattleResultViews : public Component {
 public:
  // Of a battle that is watched while it is fought, with room for the chat.
  WIRED(SceneObject, resultBackgroundMaskForRealTimePlay);
  WIRED(GvgBattleBannerView, resultWinForRealTimePlay);
  WIRED(GvgBattleBannerView, resultLoseForRealTimePlay);
  WIRED(GvgBattleRealTimeResultView, gvgBattleRealTimeResultView);

  WIRED(GvgBattleResultButton, resultBackgroundMask);  // leads on
  WIRED(GvgBattleBannerView, resultWin);
  WIRED(GvgBattleBannerView, resultLose);
  WIRED(GvgBattleNowJudging, nowJudging);
};

}  // namespace Varek::View::GvgBattle
