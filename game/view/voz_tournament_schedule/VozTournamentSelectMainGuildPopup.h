/*
 * Declares the popup in which a guild is picked, along with its cards and its OK button. Each card
 * keeps its own toggle and a copy of its guild's data, while the popup refers to the chosen card.
 * The OK button gets its popup in OnCreate and passes it to the event handler on a tap, which can
 * then ask it for the class number and the chosen guild.
 */
#pragma once
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/voz_tournament_schedule/VozTournamentScheduleDateCellView.h"

namespace Varek::View::VozTournamentSchedule {

class VozTournamentTransitionReplayOkButton : public BaseButton<IVozTournamentScheduleEventHandler> {
 public:
  void SetPopup(const Ref<VozTournamentSelectMainGuildPopup>& value) { popup = value; }

 private:
  // The popup itself is passed, so the handler finds the choice as it stands at the tap.
  void Execute(IVozTournamentScheduleEventHandler& controller) override {
    controller.OnTransitionReplayOkButtonClicked(popup);
  }

  Ref<VozTournamentSelectMainGuildPopup> popup;
};

// One of both guilds to choose from.
class VozTournamentSelectMainGuildPopupParts : public Component {
 public:
  using SelectCallback = Callback<Ref<VozTournamentSelectMainGuildPopupParts>>;

  void SetGuildInfo(const TournamentGuildData& guildInfo, const FlagDictionary& flagDict, SelectCallback callback);
  // Sets the state and the frame without calling back, unlike a tap.
  void SetToggle(bool isOn);
  void SelectGuildCallback();  // a tap
  const TournamentGuildData& GuildDataInfo() const { return guildDataInfo; }
  bool IsToggleOn() const { return isToggleOn; }

 private:
  void OnCreate() override;

  WIRED(Text, guildNameText);
  WIRED(JobParts, jobParts);
  WIRED(Text, guildMasterNameText);
  WIRED(Text, rankingText);
  WIRED_OPTIONAL(Text, commentText);
  WIRED(Image, countryFlagImage);
  WIRED(Image, selectFrameObj);
  WIRED(Button, selectButton);
  // A copy, from which the popup reads the id of the chosen guild.
  TournamentGuildData guildDataInfo;
  SelectCallback selectCallback;
  bool isToggleOn{};
};

// Asks with whose supporters the player wants to watch. Where a guild has written something the cards are larger.
class VozTournamentSelectMainGuildPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "VozTournamentSelectMainGuildPopup";
  struct InitData {
    MatchList matchData;
    FlagDictionary flagDict;
    int classNo{};
    std::string watchingMsg;
  };

  // False when the data isn't an InitData.
  bool SetData(const BaseInitialData& data) override;
  void SelectItemCallback(Ref<VozTournamentSelectMainGuildPopupParts> parts);
  int ClassNo() const { return initData.classNo; }
  // 0 while no card is chosen.
  int SelectGuildDataId() const { return selectedGuildParts ? selectedGuildParts->GuildDataInfo().guildDataId : 0; }

 private:
  // Two cards that are shown together. The popup has two such pairs and fills one of them.
  struct GuildPair : Component {
    WIRED(VozTournamentSelectMainGuildPopupParts, leftGuildParts);
    WIRED(VozTournamentSelectMainGuildPopupParts, rightGuildParts);
  };

  void OnCreate() override { okButton->SetPopup(this); }
  void ShowGuilds(GuildPair& pair);
  void SetButtons();

  WIRED(Text, titleText);
  WIRED(GuildPair, noCommentParts);
  WIRED(GuildPair, commentParts);
  WIRED(Text, watchingMessageText);
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(VozTournamentTransitionReplayOkButton, okButton);
  // Wired by name to the object of okButton: that one handles the tap, this one the button's
  // state.
  WIRED_AS(CommonButtonView, okButtonView, "okButton");
  // The message's vertical position when the cards without comments are used.
  AUTHORED(float, noCommentWatchingTextPos, -93);

  InitData initData;
  // Null while nothing is chosen. The frames and the OK button follow from it, so call SetButtons
  // after changing it.
  Ref<VozTournamentSelectMainGuildPopupParts> selectedGuildParts;
};

}  // namespace Varek::View::VozTournamentSchedule
