// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/Button.h"
#include "game/unseen/SampleValues.h"
#include "game/view/common/popup/PopupView.h"

// Early parts and popups of the search for a guild. No button leads to them.
namespace Varek::View::Guild {

// --- Cards

class RecommendedGuildParts : public Component {
 public:
  using Value = std::optional<std::string>;

  // Like the other text setters of this card, this hands the optional on as it is through Set, so
  // the case of a missing value is handled in one place.
  void SetGuildNameValueText(const Value& value) { Set(*guildNameValueText, value); }
  void SetGuildRankTypeValueText(const Value& value) { Set(*guildRankTypeValueText, value); }
  void SetGuildLevelValueText(const Value& value) { Set(*guildLevelValueText, value); }
  void SetGuildFavoriteKavriMemberValueText(const Value& value) { Set(*guildFavoriteKavriMemberValueText, value); }
  void SetGuildMasterValueText(const Value& value) { Set(*guildMasterValueText, value); }
  void SetGuildRankNumValueText(const Value& value) { Set(*guildRankNumValueText, value); }
  void SetGuildMemberCountValueText(const Value& join, const Value& max) {
    // Both numbers are needed, and one alone counts as no value. The wrapping in Value gives both
    // branches one type, which a plain string and nullopt don't have. "3" and "20" give "3 / 20".
    Set(*guildMemberCountValueText, join && max ? Value(*join + " / " + *max) : std::nullopt);
  }
  void SetGuildGvgTimeValueText(const Value& value) { Set(*guildGvgTimeValueText, value); }
  void SetGuildGvgJoinValueText(const Value& value) { Set(*guildGvgJoinValueText, value); }
  void SetGuildPlayStyleValueText(const Value& value) { Set(*guildPlayStyleValueText, value); }
  void SetGuildCommentValueText(const Value& value) { Set(*guildCommentValueText, value); }
  // The caller gives the name without its folder, which is passed beside it.
  void SetGuildFavoriteKavriMemberImage(const Value& name) {
    ShowPicture(*guildFavoriteKavriMemberImage, "Image/Varek/Card/", name);
  }
  // The two buttons exclude each other: true shows the one for joining, false the one for a
  // request.
  void SetGuildJoinButton(bool isJoin) {
    guildJoinButton->GetObject().SetActive(isJoin);
    guildJoinRequestButton->GetObject().SetActive(!isJoin);
  }

 private:
  // Gives all texts of the card the same message for a missing value, so a change of wording is
  // made here once.
  static void Set(Text& view, const Value& value) { ShowValue(view, value, "値が存在いない"); }

  WIRED(Text, guildNameValueText);
  WIRED(Text, guildRankTypeValueText);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildFavoriteKavriMemberValueText);
  WIRED(Text, guildMasterValueText);
  WIRED(Text, guildRankNumValueText);
  WIRED(Text, guildMemberCountValueText);
  WIRED(Text, guildGvgTimeValueText);
  WIRED(Text, guildGvgJoinValueText);
  WIRED(Text, guildPlayStyleValueText);
  WIRED(Text, guildCommentValueText);
  WIRED(Image, guildFavoriteKavriMemberImage);
  WIRED(Button, guildJoinButton);
  WIRED(Button, guildJoinRequestButton);
  WIRED(Button, guildDetailButton);
};

// Holds one original card and a list of its copies. The list only grows here, as nothing in this
// class takes a card out again.
class RecommendedGuildContentGroup : public Component {
 public:
  void SetrecommendedGuildSelect(int count);  // so many more cards

 private:
  WIRED(SceneObject, setRecommendedGuildInstance);
  // The original from which each card is copied; its copies are what recommendedGuildList keeps.
  WIRED_TEMPLATE(RecommendedGuildParts, recommendedGuildParts);
  std::vector<Ref<RecommendedGuildParts>> recommendedGuildList;
};

// --- Popups with a text

class GuildCreatingResultPopupParts : public PopupView {
 public:
  void SetGuildCreatingResultValueText(const std::optional<std::string>& text) {
    ShowValue(*guildCreatingResultValueText, text);
  }

 private:
  void OnStart() override;
  WIRED(Text, guildCreatingResultValueText);
};

// OnStart passes true, so the popup begins with the button for joining shown and the one for a
// request hidden.
class GuildJoinConfirmPopupParts : public PopupView {
 public:
  // For a guild that admits at once, or one that has to be asked.
  void SetGuildJoinConfirm(const std::optional<std::string>& guildName, bool isJoin);

 private:
  void OnStart() override;
  WIRED(Text, guildJoinConfirmValueText);
  WIRED(Button, guildJoinButton);
  WIRED(Button, guildJoinRequestButton);
};

// The text is shown as given, so the caller has to pass the finished message and not just a
// guild's name.
class GuildJoinResultPopupParts : public PopupView {
 public:
  void SetGuildJoinResult(const std::optional<std::string>& text) { ShowValue(*guildJoinResultValueText, text); }

 private:
  void OnStart() override;
  WIRED(Text, guildJoinResultValueText);
};

class GuildNameSerchPopupParts : public PopupView {
 public:
  void OnSetGuildNameSerchValueText() const;  // tells the log what stands there

 private:
  WIRED(Text, guildNameSerchText);
};

// --- The first form of the conditions

// Numbers count from 1. The chosen one can't be chosen again; 0 chooses none.
class ConditionsSerchPopupParts : public PopupView {
 public:
  // A click doesn't pass through these four methods: OnCreate ties the buttons straight to Choose.
  // Anything added here would therefore take effect only for direct callers.
  void OnSetGvgTimeButton(int number) { Choose(gvgTime, number); }
  void OnSetGvgJoinButton(int number) { Choose(gvgJoin, number); }
  void OnSetGvgPlayStyleButton(int number) { Choose(gvgPlayStyle, number); }
  void OnSetFavoriteKavriMemberButton(int number) { Choose(favoriteKavriMember, number); }
  // No choice has the number 0, so every list goes back to showing all its EnableButtons.
  void OnResetButton() { ChooseEverywhere(0); }

 private:
  // The two halves of one choice, of which Choose shows exactly one. EnableButton can be pressed
  // and stands for a choice not taken; DisableButton is a plain object without a click and marks
  // the one taken.
  struct Choice : Component {
    WIRED(Button, EnableButton);
    WIRED(SceneObject, DisableButton);
  };
  using Choices = WiredList<Choice>;

  // Adds the click handlers and leaves the look of the choices to OnStart. The handlers are added,
  // not replaced, so a second run would make each click act twice.
  void OnCreate() override;
  // The popup opens with the first choice of every list taken, unlike after a reset, when none is.
  void OnStart() override { ChooseEverywhere(1); }
  // Works on nothing but the list it is given, so the handlers need to keep only a pointer to the
  // list and a number.
  static void Choose(const Choices& choices, int number);
  void ChooseEverywhere(int number);

  // A choice's place in the list is its number, so the order of the wiring matters: the first is
  // 1, and here the last is 6.
  WIRED_LIST(Choice, gvgTime, 6);
  WIRED_LIST(Choice, gvgJoin, 3);
  WIRED_LIST(Choice, gvgPlayStyle, 4);
  WIRED_LIST(Choice, favoriteKavriMember, 3);
};

}  // namespace Varek::View::Guild
