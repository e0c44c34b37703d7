/*
 * Declares two forms for writing a thread and the facade through which a screen uses them.
 * SetActiveMainView shows the form that fits the board, Setup fills it, and the getters read what
 * was entered. Title, icon and language belong to the older form alone, while the description is
 * read from whichever form fits the board.
 */
#pragma once
#include "game/model/guild/GuildModel.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/bbs/BbsThreadRows.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/text/CountedInputField.h"

namespace Varek::View::Bbs::NewThread {

class BbsNewThreadButton : public ClickButton<&IBbsNewThreadEventHandler::OnNewThread> {};
class BbsNewThreadLanguageSelectButton
    : public ClickButton<&IBbsLanguageSelectEventHandler::OnClickLanguageSelectButton> {};

// One of the pictures that a thread can have.
class BbsNewThreadIconView : public Button {
 public:
  // Equals the icon's place in selectableIconImageList; SetFocus of the form compares it with the
  // chosen id.
  int Id{};

  void SetImage(int id);
  void SetFocus(bool isChosen) { selectedEffectImage->GetObject().SetActive(isChosen); }

 private:
  WIRED(BbsThreadIcon, selectableIconImage);
  WIRED(Image, selectedEffectImage);
};

// The form of the older board.
class BbsNewThreadParts : public Component {
 public:
  void Setup(BbsTabViewType category);
  // Marks one icon as chosen and shows it large as the selected one; ids outside the icons' range
  // change nothing.
  void SetFocus(int id);
  void SetLanguage(const std::string& language);
  int IconId() const { return iconId; }

  WIRED(CardList::ChoiceRow, categoryList);
  WIRED(BbsThreadIcon, selectedIconImage);
  // One more than the highest id, because the id itself is the index.
  WIRED_LIST(BbsNewThreadIconView, selectableIconImageList, BbsThreadIcon::MaxIconId + 1);
  WIRED(BbsNewThreadLanguageSelectButton, languageSelectButton);
  // Empty until a language is chosen, which keeps sendButton disabled.
  WIRED(Text, languageText);
  WIRED(CountedInputField, threadTitleInputField);
  WIRED(CountedInputField, threadDescriptionInputField);
  WIRED(BbsNewThreadButton, sendButton);

 private:
  void OnCreate() override;
  void ShowWhetherComplete();

  // Changed only through SetFocus, so it stays in step with the marked icon.
  int iconId = 0;
};

// That of the guilds' board, with a beginning to complete.
class BbsNewGuildThreadParts : public Component {
 public:
  // Puts the beginning into the description, replacing what was there; an empty one disables
  // sendButton.
  void Setup(BbsTabViewType category, const std::string& beginning);

  WIRED(Text, threadDescriptionHeadingText);
  WIRED(CountedInputField, threadDescriptionInputField);
  WIRED(BbsNewThreadButton, sendButton);

 private:
  void OnCreate() override;
};

class BbsNewThreadMainViewFacade : public Component {
 public:
  void SetActiveMainView();
  // On the older board without guild and wishes.
  void Setup(BbsTabViewType category, const Ptr<GuildModel>& guildModel, const GuildUserConfigModel& wishes);
  // Reaches the older form whichever board is shown, since the guilds' form has no language.
  void SetLanguage(const std::string& language) { frontParts->SetLanguage(language); }

  std::string GetTitle() const { return frontParts->threadTitleInputField->GetText(); }
  int GetIconId() const { return frontParts->IconId(); }
  std::string GetDescription() const;

  // What a guild that looks for members says of itself, or a player who looks for a guild.
  static std::string SetTemplateDescription(BbsTabViewType category, const Ptr<GuildModel>& guildModel,
                                            const GuildUserConfigModel& wishes);
  // Gives "kind: value", followed by a line break unless isEnd is set.
  static std::string BaseDescription(const std::string& kind, const std::string& value, bool isEnd);

 private:
  WIRED(BbsNewThreadParts, frontParts);
  WIRED(BbsNewGuildThreadParts, frontPartsNew);
};

}  // namespace Varek::View::Bbs::NewThread

namespace Varek {
using View::Bbs::NewThread::BbsNewThreadMainViewFacade;
}
