/*
 * Animates the words shown during the judging, and fills in the notes after a watched battle. Play
 * splits the text into letters and resets the timers; OnUpdate then ages the letters that have
 * begun and lets in at most one more per frame. ShowLetters rewrites the whole text each time, in
 * the base text and in the glow, with each letter's opacity in its colour tag. SetResultView takes
 * its numbers from the config and its texts by the player's role.
 */
#include "game/view/gvg_battle/GvgBattleResultViews.h"

#include "engine/core/Time.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/motion/Tween.h"
#include "game/config/LoadedConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/config/FeatureSections.h"

namespace Varek::View::GvgBattle {

namespace {
constexpr float growTime = 0.4f;

// The clamp keeps each value within two hex digits: 0.5 gives 127.5, which is rounded to 128 and
// written as 80.
int ToByte(float share) { return static_cast<int>(std::nearbyint(std::clamp(share, 0.0f, 1.0f) * 255)); }

// Letters that are still to come are there already, so that none of them moves later.
void AppendLetter(std::string& text, char32_t letter, const Color& color, float alpha) {
  text += fmt::format("<color=#{:02X}{:02X}{:02X}{:02X}>", ToByte(color.r), ToByte(color.g), ToByte(color.b),
                      ToByte(alpha));
  AppendUtf8(text, letter);
  text += "</color>";
}

void Grow(const Ref<Image>& image) {
  Tween::Kill(image);
  image->GetObject().GetTransform().SetScale({0, 1});
  Tween::Scale(image, {1, 1}, growTime).SetEase(Ease::OutCubic);
}
}  // namespace

// --- The server judges

void GvgBattleNowJudging::Play() {
  charList.clear();
  for (const char32_t letter : ToCodePoints(LocalizationManager::Localize(tlm))) charList.push_back({letter});
  displayedLength = 0;
  waitTimer = 0;
  // It has no width until OnUpdate has let in the last letter.
  backgroundAnimation->GetObject().GetTransform().SetScale({0, 1});
  Grow(baseImageAnimation);
  ShowLetters();
}

void GvgBattleNowJudging::OnUpdate() {
  // The last letter begins last and all age at the same rate, so once it has reached 1 the others
  // have too. The check for an empty list has to come first, as back() needs an element.
  if (charList.empty() || charList.back().elapsed >= 1) return;
  const auto passed = static_cast<float>(Time::Delta());
  for (size_t i = 0; i < displayedLength; i++)
    charList[i].elapsed = std::min(charList[i].elapsed + passed * additiveDuration, 1.0f);
  ShowLetters();
  if (displayedLength == charList.size() || (waitTimer -= passed) >= 0) return;
  const bool isLineBreak = charList[displayedLength++].letter == '\n';
  // The time is shared out over the letters: 0.1 s for 10 letters is 0.01 s each. Since a frame
  // lets in one letter at most, these 10 still take at least ten frames. After a line break the
  // next letter doesn't wait.
  waitTimer = isLineBreak ? 0 : timeRequired / static_cast<float>(charList.size());
  if (displayedLength == charList.size()) Grow(backgroundAnimation);
}

void GvgBattleNowJudging::ShowLetters() {
  std::string words, glow;
  for (const auto& [letter, elapsed] : charList) {
    AppendLetter(words, letter, baseText->Color(), baseTextCurve->Evaluate(elapsed));
    AppendLetter(glow, letter, {1, 1, 1, 1}, additiveTextCurve->Evaluate(elapsed));
  }
  baseText->SetText(words);
  additiveText->SetText(glow);
}

// --- After a battle that others watch

void GvgBattleRealTimeResultView::SetResultView(bool isParticipant) {
  const auto& config = LoadedConfig::Get<Net::Http::Config::VOZQualifierConfig>();
  const auto say = [](const Ref<Text>& text, int key, std::string_view japanese, int number) {
    text->SetText(Format(LocalizationManager::Localize(key, japanese), number));
  };
  // The division drops the rest: 150 seconds are shown as 2 minutes.
  const int delay = config.battleDelayTime, minutes = config.chatTimeAfterBattleFinish / 60;
  if (isParticipant) {
    say(textBody01, 52348, "{0}秒後に観戦者が観戦を終えます。\nチャット画面上部で切り替えて声援に応えましょう。",
        delay);
    say(textBody02, 52349,
        "現在も送信可能ですが観戦者には{0}秒の時差があります。\n勝敗が分かるようなメッセージ送信はお控えください。",
        delay);
    say(textCaution, 52351,
        "※チャットは試合終了後{0}分程度まで利用可能です。\n※右下の「メニュー」から別画面に移動できます。", minutes);
  } else {
    say(textBody01, 52350, "熱戦を繰り広げた出場ギルドにメッセージを送りましょう。", 0);
    say(textCaution, 52352,
        "※チャットは試合終了後{0}分程度まで利用可能です。\n※右下の「観戦終了」ボタンから別画面に移動できます。",
        minutes);
  }
  GetObject().SetActive(true);
}

}  // namespace Varek::View::GvgBattle
