#pragma once
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/member/GuildMemberListParts.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::Guild {

// The members over the home screen. It opens with the guild's Ptr<GuildModel>.
class GuildMemberListPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void InitializeList(const GuildModel& guildModel) {
    guildMemberListParts->Initialize(GuildMemberListParts::ViewType::ShowButton, guildModel);
  }
  void SetActiveSimpleInvitationButton(bool isActive) { simpleInvitationButton->GetObject().SetActive(isActive); }

 private:
  WIRED(GuildMemberListParts, guildMemberListParts);
  WIRED(MyPage::MyPageGuildMemberListInvitationButton, simpleInvitationButton);  // for the guild's leaders
  WIRED(HidePagePopupButton, closeButton);
};

class GuildMemberRemovePopupButton : public BaseButton<IGuildMemberManagementEventHandler> {
  void Execute(IGuildMemberManagementEventHandler& controller) override;
};

// Asks whether a member is to be removed now, or after the guild's next battle.
class GuildMemberRemovePopUpParts : public PopupView {
 public:
  using eButtonStatus = IGuildMemberManagementEventHandler::eButtonStatus;
  struct InitData {
    int userId{};
    std::string userName;
    int removeReservationStatus{};  // 0: the member may stay
  };

  bool SetData(const BaseInitialData& data) override;
  void SetOnRemove() { Choose(eButtonStatus::Remove); }
  void SetOnReservation() { Choose(eButtonStatus::Reservation); }

  eButtonStatus ButtonStatus() const { return buttonStatus; }  // None until one is chosen
  const InitData& Member() const { return initData; }

 private:
  void OnCreate() override;
  void Choose(eButtonStatus status);

  WIRED(Text, descriptionText);
  WIRED(CardList::ChoiceRow, removeButtons);  // by their eButtonStatus
  WIRED(Text, warningText);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(GuildMemberRemovePopupButton, okButton);
  InitData initData;
  eButtonStatus buttonStatus{};
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildMemberListPopUpParts;
using View::Guild::GuildMemberRemovePopUpParts;
}  // namespace Varek
