/*
 * Fills the page of a character and the popups for spending tickets and for the tutorial. A page
 * loads its name and figure when it starts, while its level buttons wait for the talk list and the
 * player's ticket count. That same pass picks the effect that PlayLevelEffect plays later, so it
 * has to come first. The popups refuse data of another type by returning false.
 */
#include "game/view/chara_talk_event/CharaTalkEventSelectViews.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/character/CharacterMstModel.h"

namespace Varek::View::CharaTalkEvent {

using Status = CharaTalkEventDefineClass::LevelButtonStatus;

PREFAB("Popup/CharaTalkEventSelect/CharaTalkEventUseTicketPopup", CharaTalkEventUseTicketPopupView);
PREFAB("Popup/CharaTalkEventSelect/CharaTalkEventTutorialPopup", CharaTalkEventTutorialPopupView);

namespace {

constexpr TextKey questionText{52816}, ticketsText{52817};

}  // namespace

std::string TicketsText(int count) { return ticketsText(count); }

// Only a missing right blocks the button. With 2 tickets and a cost of 3 an unlocked level shows
// offImage but can still be pressed, and its press sends the cost kept here.
void CharaTalkEventLevelSelectButton::SetupLevelButtonView(int cost, Status status, int userTicketNum) {
  const bool isLocked = status == Status::NoRight;
  needCost = cost;
  costText->SetText(TicketsText(cost));
  clearedIcon->GetObject().SetActive(status == Status::Cleared);
  offImage->GetObject().SetActive(isLocked || userTicketNum < cost);
  stopIcon->GetObject().SetActive(isLocked);
  SetInteractable(!isLocked);
}

std::string CharaTalkEventSelectListPartsView::CharaName() const {
  return CharacterMstModelRepository::GetByCharacterUniqueId(uniqueCharaId);
}

void CharaTalkEventSelectListPartsView::OnStart() {
  nameText->SetText(CharaName());
  const auto job = CharacterModelRepository::MakeByCharacterMstId(spineId);
  // Without a model the page keeps its name and simply shows no figure.
  if (!job) return;
  characterSpineShaderView->SetSpine(
      job, false, false, {}, Guarded(this, [this] {
        const auto show = [this](float alpha) { characterSpineShaderView->SetShaderMaterialsColor({1, 1, 1, alpha}); };
        // Clear at once, so that the figure doesn't flash up before the tween's first step.
        show(0);
        Tween::Value(0.f, 1.f, CharaTalkEventDefineClass::waitEffDefaultTime, show).SetTarget(this);
      }));
}

void CharaTalkEventSelectListPartsView::SetupNeedTicketView(const std::vector<LoveTalkEventData>& dataList,
                                                            int userTicketNum) {
  // Buttons are matched by their place in the list, the first being level 1. A button for which
  // the list has no entry keeps its look.
  for (int level = 1; const auto& button : levelButtons) {
    for (const auto& data : dataList) {
      if (data.characterUniqueId != uniqueCharaId || data.level != level) continue;
      button->SetupLevelButtonView(data.cost, Status(data.status), userTicketNum);
      // Levels run upwards, so the last one found wins: with 1 and 2 cleared and 3 open, the
      // effect of level 2 is kept.
      if (Status(data.status) == Status::Cleared) playLevelEff = button->levelEff;
    }
    level++;
  }
}

// Does nothing while no cleared level has been found, and doesn't restart an effect that is still
// playing.
void CharaTalkEventSelectListPartsView::PlayLevelEffect() {
  if (!playLevelEff) return;
  playLevelEff->GetObject().SetActive(true);
  if (!playLevelEff->IsPlaying()) playLevelEff->Play();
}

bool CharaTalkEventUseTicketPopupView::SetData(const BaseInitialData& data) {
  const auto* talk = data.As<InitialData>();
  if (!talk) return false;
  // Goes below zero when tickets are short: 2 held and 3 needed give -1, which disables the start
  // button and shows lackTicket. Exactly 0 is still enough.
  const int left = talk->ticketNum - talk->needTicketNum;
  descriptionText->SetText(questionText(talk->charaName, talk->level));
  beforeTicketNum->SetText(TicketsText(talk->ticketNum));
  afterTicketNum->SetText(TicketsText(left));
  enoughTicket->SetInteractable(left >= 0);
  lackTicket->GetObject().SetActive(left < 0);
  return true;
}

bool CharaTalkEventTutorialPopupView::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitialData>();
  if (!shown) return false;
  // Pages and sprites may differ in number: 2 sprites for 3 pages hide the last page, and of 5
  // sprites the last 2 are left out.
  const size_t count = std::min(images.size(), shown->spriteList.size());
  for (size_t i = 0; i < images.size(); i++) {
    images[i]->GetObject().SetActive(i < count);
    images[i]->GetObject().SetParent(selectCharacterScrollSnapSelector->Content().Get(), false);
    // A missing sprite within the count leaves the page visible with the picture it already has.
    if (i < count && shown->spriteList[i]) images[i]->image->SetSprite(shown->spriteList[i]);
  }
  selectCharacterScrollSnapSelector->InitScrollSnapSelector(static_cast<int>(count), 1, 0, 0, true);
  return true;
}

}  // namespace Varek::View::CharaTalkEvent
