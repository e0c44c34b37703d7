/*
 * Shows the rows of a talk: the line being typed with its speaker, the choice between two answers,
 * the moving figures and the log. Emotions and positions arrive as numbers counted from 1 and are
 * looked up in authored lists, where a number outside the list means none. Figures move by tweens,
 * so a new row first ends the motion of the last before it places the figure and starts its own.
 * The log collects rows as they are added and builds its cells only when it is opened.
 */
#include "game/view/chara_talk_event/CharaTalkEventViews.h"

#include "engine/data/Format.h"
#include "engine/motion/Tween.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::CharaTalkEvent {

using Define = CharaTalkEventDefineClass;

namespace {

constexpr float typingTime = 0.1f;  // seconds a character

// Counted from 1.
template <class T>
const T* Numbered(const std::vector<T>& list, int number) {
  // In a list of three, 3 gives the last entry, while 0 and 4 give null. The pointer refers into
  // the list and is good only as long as that stays unchanged.
  return number >= 1 && number <= std::ssize(list) ? &list[static_cast<size_t>(number - 1)] : nullptr;
}

void ShowIfAny(Image& image, SpritePtr sprite) {
  // Tested before the sprite is moved away in the next step.
  image.GetObject().SetActive(sprite != nullptr);
  image.SetSprite(std::move(sprite));
}

int NameTextOf(int charaId) {
  const auto found = std::ranges::find(Define::charaNameDic, charaId, &std::pair<int, int>::first);
  // 0 stands for a speaker without a name, and GetCharaNameSpriteById relies on it to leave out
  // the plate.
  return found == std::end(Define::charaNameDic) ? 0 : found->second;
}

void ShowSpeaker(Image& plate, Text& name, SpritePtr sprite, int charaId) {
  // The name depends on the sprite, so it is set before the sprite is handed on. Without a plate
  // there is no name either.
  name.SetText(sprite ? LocalizationManager::Localize(NameTextOf(charaId)) : "");
  ShowIfAny(plate, std::move(sprite));
}

}  // namespace

SpritePtr GetCharaNameSpriteById(int charaId) {
  return NameTextOf(charaId) != 0 ? SpriteSource::Find("talk-name") : nullptr;
}

void CharaTalkEventSelectCommandView::SetCommandText(const std::string& text01, const std::string& text02,
                                                     int nextScenarioIndex01, int nextScenarioIndex02) {
  button01->SetLabel(text01);
  button02->SetLabel(text02);
  // Each button sends its row number along with its own id when it is pressed.
  button01->nextSenarioIndex = nextScenarioIndex01;
  button02->nextSenarioIndex = nextScenarioIndex02;
}

void CharaTalkEventStoryPartsView::SetTalkEventStoryParts(const TalkEventStoryMstModel& data,
                                                          SpritePtr charaNameSprite) {
  if (data->text.empty()) return;
  GetObject().SetActive(true);
  // Hidden before the typing starts, because the callback shows it again; in the other order a
  // line that ends at once would lose its icon. At 0.1 seconds a character, a line of 20 takes
  // about 2 seconds.
  touchIcon->SetActive(false);
  mainStoryText->SetView(data->text, typingTime, [this] { touchIcon->SetActive(true); });
  ShowSpeaker(*speakerNameImage, *speakerNameText, std::move(charaNameSprite), data->speakCharaId);
}

// --- Figures

void CharaTalkEventParsonObjView::SetEmotionMangaicon(int emotionNo, int reactionNo, int speedId, int startPosNo,
                                                      int endPosNo, SpritePtr sprite) {
  const float duration = Define::DurationOf(speedId);
  SetPicture(std::move(sprite));
  SetEmotion(emotionNo);
  // An impatient player comes here while the last row's motion still pulls at the figure.
  if (reactionNo > 0 || startPosNo > 0 || endPosNo > 0) Tween::Kill(GetObject(), true);
  // Placed before the reaction starts, since Jump takes the position it finds as its starting
  // point.
  if (const auto* start = Numbered(charaPosGuidline.Get(), startPosNo))
    GetObject().GetTransform().SetAnchoredPosition(*start);
  React(Define::ReactionType(reactionNo), duration);
  // Runs alongside the reaction and takes just as long.
  if (const auto* end = Numbered(charaPosGuidline.Get(), endPosNo)) Tween::Move(GetObject(), *end, duration);
}

void CharaTalkEventParsonObjView::SetPicture(SpritePtr sprite) {
  if (sprite) ShowIfAny(*charaImage, std::move(sprite));
}

void CharaTalkEventParsonObjView::SetEmotion(int emotionNo) {
  const auto* icon = Numbered(emotionIconSprites.Get(), emotionNo);
  ShowIfAny(*emotionImage, icon ? SpriteSource::Find(*icon) : nullptr);
  if (!icon) return;
  emotionImage->SetNativeSize();
  // Every icon needs a position under the same number, so the two lists have to be extended
  // together.
  emotionImage->GetObject().GetTransform().SetAnchoredPosition(*Numbered(emotionIconPos.Get(), emotionNo));
}

void CharaTalkEventParsonObjView::React(Define::ReactionType reaction, float duration) {
  using enum Define::ReactionType;
  // The zooms lie next to each other in the enum, and the tables start with the entry for value 1,
  // hence the step down by one.
  if (reaction >= ZoomInMax && reaction <= ZoomOutMax)
    CommonCharaZoomProcess(static_cast<size_t>(reaction) - 1, duration);
  // The enumerators brought in above hide the method's bare name, so it is called through its
  // class.
  if (reaction == Define::ReactionType::Jump) CharaTalkEventParsonObjView::Jump(duration);
  if (reaction == FadeIn) charaImage->SetColor({1, 1, 1, 0});
  if (reaction == FadeIn || reaction == FadeOut) {
    // Ends an earlier fade, which would otherwise compete with the new one for the image's alpha.
    Tween::Kill(charaImage);
    Tween::Fade(charaImage, reaction == FadeIn ? 1 : 0, duration);
  }
}

// The speed is a duration, so a larger value is slower. Both tables need an entry for valueId, as
// at throws beyond their end.
void CharaTalkEventParsonObjView::CommonCharaZoomProcess(size_t valueId, float speed) {
  Tween::Scale(GetObject(), zoomScale->at(valueId), speed);
  Tween::MoveY(GetObject(), scaleMoveY->at(valueId), speed);
}

void CharaTalkEventParsonObjView::Jump(float duration) {
  Transform& place = GetObject().GetTransform();
  const auto show = [&place, from = place.AnchoredPosition()](float share) {
    // The absolute sine gives one arc for each jump. With a jumpNum of 2, the figure is at full
    // height after a quarter of the time and back down at half.
    const float height = std::abs(std::sin(share * Define::jumpNum * std::numbers::pi_v<float>)) * Define::jumpPower;
    // The starting point fades out as the share grows, so the figure lands at the anchor's origin:
    // from x = 100 it is at 50 halfway and at 0 in the end.
    place.SetAnchoredPosition(from * (1 - share) + Vector2{0, height});
  };
  // Linear, so that the arcs take equal time. The target lets the Kill in SetEmotionMangaicon find
  // this motion.
  Tween::Value(0.f, 1.f, duration, show).SetEase(Ease::Linear).SetTarget(GetObject());
}

void CharaTalkEventParsonObjView::MoveToRightOutScreen(float speed) {
  Tween::Rotate(charaImage, -180, speed);
  // The last guide position serves as the exit, so the list may not be empty.
  Tween::MoveX(GetObject(), charaPosGuidline->back().x, speed);
}

void CharaTalkEventParsonObjView::InitializeZeravaBro(SpritePtr sprite) {
  SetPicture(std::move(sprite));
  // The figure is set up unseen; a FadeIn reaction can bring it up later.
  charaImage->SetColor({1, 1, 1, 0});
}

// --- The log

std::string CharaTalkEventLogTextView::GetLogText(const TalkEventStoryMstModel& storyMstModel) {
  return LocalizationManager::ReplaceLinebreaker(Format(storyMstModel->text));
}

void CharaTalkEventLogTextView::SetData(const TalkEventStoryMstModel& storyMstModel, SpritePtr iconSprite,
                                        SpritePtr charaNameSprite) {
  const bool isCharacter = Define::IsCharaId(storyMstModel->speakCharaId);
  // A speaker of this type gets the authored icon in place of the one passed in.
  if (Define::CharaType(storyMstModel->speakCharaId) == Define::CharaType::Gurdian)
    iconSprite = SpriteSource::Find(otherIconSprite);
  logText->SetText(GetLogText(storyMstModel));
  logBackImage->SetSprite(SpriteSource::Find(logBackSprites->at(isCharacter ? 0 : 1)));
  ShowIfAny(*logIcon, isCharacter ? iconSprite : nullptr);
  ShowSpeaker(*speakerNameImage, *speakerNameText, isCharacter ? charaNameSprite : nullptr,
              storyMstModel->speakCharaId);
  voicePlayButton->SetData(storyMstModel);
  // A voice needs both its sheet and its name; with either missing the button is hidden.
  voicePlayButton->GetObject().SetActive(!storyMstModel->voiceQueueSheet.empty() &&
                                         !storyMstModel->voiceQueueName.empty());
}

// Measures by putting the text into this view's own logText, so it replaces what the view was
// showing.
float CharaTalkEventLogTextView::GetLogTextPreferredHeight(const TalkEventStoryMstModel& storyMstModel) {
  logText->SetText(GetLogText(storyMstModel));
  return logText->PreferredHeight();
}

SpritePtr CharaTalkEventLogWindowView::GetLogIconSprite(const TalkEventStoryMstModel& row) const {
  const auto own = iconSpriteDic.Get(row->resourceName + "_icon");
  // A resource without an icon of its own under its name plus "_icon" falls back to the table's
  // first sprite.
  return own ? own : iconSpriteDic.First();
}

void CharaTalkEventLogWindowView::SetVisible(bool isSet) {
  GetObject().SetActive(isSet);
  if (!isSet) return;
  const auto fill = [this](CharaTalkEventLogTextView& cell, int index) {
    const auto& row = storyMstModelList[static_cast<size_t>(index)];
    cell.SetData(row, GetLogIconSprite(row), GetCharaNameSpriteById(row->speakCharaId));
  };
  // The number of rows is fixed here, so one that is added while the log is open isn't counted
  // until SetVisible(true) is called again.
  scroller->Show<CharaTalkEventLogTextView>(cellTemplate, static_cast<int>(storyMstModelList.size()), fill);
  scroller->Reload(1);
}

}  // namespace Varek::View::CharaTalkEvent
