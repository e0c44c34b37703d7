/*
 * Declares the character page with its level buttons, the popup that asks before tickets are
 * spent, and the tutorial popup. The page passes each button the cost and state of its level. A
 * pressed button plays its sound and then reports to the select screen's handler, so no view here
 * starts a talk by itself. The popups get their content as InitialData through SetData.
 */
#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/net/chara_talk_event/CharaTalkEventApi.h"
#include "game/view/chara_talk_event/CharaTalkEventButton.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"

// The parts of the screen on which a talk with a character is chosen.

namespace Varek::View::CharaTalkEvent {

using Selection = ICharaTalkEventSelectEventHandler;

// One wording for the costs on the level buttons and the counts in the ticket popup.
std::string TicketsText(int count);

class CharaTalkEventStartButton
    : public CharaTalkEventClickButton<&Selection::OnClickHandshakeStartButton, SECueName::Decision> {};
class CharaTalkEventTutorialButton
    : public CharaTalkEventClickButton<&Selection::OnClickShowTutorialButton, SECueName::Popup> {};

// SetupLevelButtonView has to run before a press counts, as the cost sent is 0 until then.
class CharaTalkEventLevelSelectButton : public CharaTalkEventButtonSE<Selection, SECueName::OK> {
 public:
  void SetupLevelButtonView(int cost, CharaTalkEventDefineClass::LevelButtonStatus status, int userTicketNum);

  // Public because the page borrows it as the effect to play for its highest cleared level.
  WIRED(Particles, levelEff);

 private:
  void Tell(Selection& controller) override { controller.OnClickLevelSelectButton(level, needCost); }

  WIRED(Text, captionText);
  WIRED(Text, costText);
  WIRED(Image, clearedIcon);
  WIRED(Image, offImage);
  WIRED(Image, stopIcon);
  // Has to agree with the button's place in the page's levelButtons: the page assigns cost and
  // state by place, but a press sends this number.
  AUTHORED(int, level, 1);
  int needCost{};
};

// The page of a character.
class CharaTalkEventSelectListPartsView : public Component {
 public:
  int UniqueCharaId() const { return uniqueCharaId; }
  std::string CharaName() const;
  // Takes the character's own levels out of the list, as far as it has buttons for them.
  void SetupNeedTicketView(const std::vector<LoveTalkEventData>& dataList, int userTicketNum);
  void PlayLevelEffect();

 protected:
  void OnStart() override;

 private:
  WIRED(Common::CharacterSpineShaderView, characterSpineShaderView);
  WIRED(Text, nameText);
  // In order of level, since the first is filled with level 1, the second with level 2 and so on.
  WIRED_LIST(CharaTalkEventLevelSelectButton, levelButtons, 3);
  AUTHORED(int, uniqueCharaId, 0);
  // An id of another kind than uniqueCharaId: this one only finds the model for the figure, while
  // the other selects the name and the entries of the talk list.
  AUTHORED(int, spineId, 0);
  Ref<Particles> playLevelEff;  // of the highest level that is cleared
};

class CharaTalkEventUseTicketPopupView : public PopupView {
 public:
  struct InitialData {
    // Both ticket numbers are counts: what the talk costs and what the player holds before paying.
    int needTicketNum{}, ticketNum{}, level{};
    std::string charaName;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, descriptionText);
  WIRED(Text, beforeTicketNum);
  WIRED(Text, afterTicketNum);
  WIRED(Text, lackTicket);
  WIRED(HidePagePopupButton, closeButton);
  // Can be pressed only if the tickets cover the cost; otherwise lackTicket is shown.
  WIRED(CharaTalkEventStartButton, enoughTicket);
};

// A page of how to play.
class CharaTalkEventTutorialPage : public Component {
 public:
  WIRED(Image, image);
  WIRED(Text, captionText);
};

class CharaTalkEventTutorialPopupView : public PopupView {
 public:
  struct InitialData {
    // One sprite a page, in order; those beyond the number of pages aren't shown.
    std::vector<SpritePtr> spriteList;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(ScrollSnapSelector, selectCharacterScrollSnapSelector);
  WIRED_LIST(CharaTalkEventTutorialPage, images, 3);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::CharaTalkEvent
