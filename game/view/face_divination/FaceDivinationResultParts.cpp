/*
 * Fills the panel with the results of a face reading and reveals them step by step. OnCreate
 * writes the fixed captions and hides the score, the results and the panel itself.
 * SetResultTextList then puts one list into the texts and into the tweet. Play only switches
 * visibility, so picture and texts have to be set before it.
 */
#include "game/view/face_divination/FaceDivinationResultParts.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::FaceDivination {
namespace {

constexpr auto& Localized = LocalizationManager::LocalizeScript;
constexpr const char* headers[] = {"アナタの顔は...", "アナタカラ見エル欲ハ...", "何カ二似テル...ア...",
                                   "オ似合イノモノガタリハ..."};

std::string MakeTweetText(const std::vector<std::string>& results) {
  std::string text = Localized("【dadave顔診断結果】\n");
  // Every block but the first begins with two line breaks, so a blank line parts it from the one
  // before.
  for (size_t i = 0; i < results.size(); i++)
    text += Localized(i == 0 ? "・" : "\n\n・") + Localized(headers[i]) + "\n" + results[i];
  text += Localized("\n\nコレハ最悪の物語\n\n");
  text += Localized("#ヴェイラス #アナタの顔診断してヤル #dadave顔診断\n");
  return text + ConfigRepository::Get<Config::StoreUrlConfigModel>().Url();
}

}  // namespace

void FaceDivinationResultParts::OnCreate() {
  for (size_t i = 0; i < headerTextList.size(); i++) headerTextList[i]->SetText(Localized(headers[i]));
  pointText->GetObject().SetActive(false);
  for (const auto& result : resultTextList) result->GetObject().SetActive(false);
  infoText->SetText(Localized("ツイートで魔晶石100個プレゼント ※初回投稿時のみ"));
  GetObject().SetActive(false);
}

void FaceDivinationResultParts::SetPhotoImage(const Model::FaceDivination::FacePicture& picture) {
  photoImage->SetTexture(Texture::FromPixels(picture.width, picture.height, picture.rgba, "face"));
}

// The list has to hold exactly four entries, score first: at() throws on fewer, and MakeTweetText
// has a header for only four.
void FaceDivinationResultParts::SetResultTextList(const std::vector<std::string>& results) {
  const std::string score = results.at(0) + Localized("</size><size=30>点/100</size>");
  // The prefix opens the tag that score closes: before translation, "87" becomes
  // "<size=80>87</size><size=30>点/100</size>".
  pointText->SetText("<size=80>" + score);
  resultTextList[0]->SetText("<size=40>" + score);
  for (size_t i = 1; i < resultTextList.size(); i++) resultTextList[i]->SetText(results.at(i));
  tweetButton->SetTweetText(MakeTweetText(results));
}

void FaceDivinationResultParts::ChangeTweetedText() { infoText->SetText(Localized("既に報酬獲得済みです")); }

// With a pause of 1 s, the mask goes after 1 s, the large score and the first result appear at 2
// s, the others at 3, 4 and 5 s, and the routine ends at about 6 s.
Routine FaceDivinationResultParts::Play() {
  constexpr double unveilTime = 1.2, pause = 1;
  Show();
  // Not awaited, so the fade runs while the routine goes on into its first pause.
  Tween::Fade(resultPartsMask, 0, unveilTime);
  co_await Seconds(pause);
  resultPartsMask->GetObject().SetActive(false);
  co_await Seconds(pause);
  pointText->GetObject().SetActive(true);
  const auto sound =
      DefaultContainer::Resolve<Config::QuestOutBattle::IQuestOutBattleSoundConfig>()->SeQuestResultMissionComplete();
  const auto sounds = SoundManager::Instance();
  for (const auto& result : resultTextList) {
    result->GetObject().SetActive(true);
    if (sounds->NeedCue(sound)) sounds->Play(sound);
    co_await Seconds(pause);
  }
}

}  // namespace Varek::View::FaceDivination
