/*
 * Declares the areas of the card detail screen that show skills, arts, the protector's set and the
 * story. Each is a component with one entry point that takes the data and rewires nothing, so the
 * same objects serve one card after another. The skills and arts are buttons that open a popup,
 * while the set and the story are only read. Set data is looked up separately, through
 * EffectSeries::Of, and handed in as an optional.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/card/CardStory.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/skill/SkillValues.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/common/text/HyphenationTextComponent.h"

// What takes turns below the name of a card: its skills, its arts, its set, its story.
namespace Varek::View::CardDetail {

// The name and level of one skill. A tap opens all of them in full.
class SkillButton : public ShowPagePopupButton {
 public:
  void Show(const std::string& name, int level);
  // For a skill that the card has but hasn't opened yet: the name without a level.
  void ShowUnreleased(const std::string& name);

 private:
  void ShowName(const std::string& name, bool isReleased);

  WIRED(Card::QuestSkillNameValue, skillNameValue);
  WIRED(Card::QuestSkillLevelValue, skillLevelValue);
  WIRED(Text, unreleasedText);
};

class CardSkillParts : public Component {
 public:
  void Show(const CardModel& card);

 private:
  WIRED(SkillButton, questSkill);
  WIRED(SkillButton, gvgSkill);
  WIRED(SkillButton, gvgSupportSkill);
  WIRED(SkillButton, questSupportSkill);
  WIRED(SkillButton, limitBreakSkill);
};

// The values are also the indexes into artSkillButtonList, so their order must match that of the
// wired buttons.
enum class ArtSkillType { Story, Gvg, LimitBreak };

class ArtSkillButton : public ShowPagePopupButton {
 public:
  void SetArtSkillTypeView(ArtSkillType artType);
  void SetArtSkillNameValueText(const std::string& name) { artSkillNameText->SetQuestSkillNameValueView(name); }
  // Takes the limit break count: 0 shows the unopened mark, and from 1 on it is hidden.
  void SetArtLimitBreakSkillLevelText(int artSkillLevelValueNum) {
    Card::ShowPart(artLimitBreakSkillUnOpen, artSkillLevelValueNum == 0);
  }

 private:
  WIRED(Text, questSkillNameHeading);
  WIRED(Text, gvgSkillNameHeading);
  WIRED(Image, limitBreakSkillIcon);
  WIRED(Text, limitBreakSkillNameHeading);
  WIRED(Card::QuestSkillNameValue, artSkillNameText);
  // Optional because only the last button of ArtParts, the one for limit break, ever has it set
  // there; the other two can do without.
  WIRED_OPTIONAL(Text, artLimitBreakSkillUnOpen);
};

class ArtParts : public Component {
 public:
  void Show(const CardModel& card);

 private:
  void ShowArt(ArtSkillType type, const std::string& name);  // hides the button without one

  WIRED_LIST(ArtSkillButton, artSkillButtonList, 3);
};

// The set that a protector belongs to.
struct EffectSeries {
  // Declared in the order head, arm, breast, foot, then the skill. Both Of, which fills the
  // members by position, and SeriesParts::Show, which unpacks them, depend on it.
  std::string headCardName, armCardName, breastCardName, footCardName;
  Model::Skill::SkillMstModel skillMstModel;

  // Empty if the card's series id leads to no set, which SeriesParts::Show takes as it is.
  static std::optional<EffectSeries> Of(const CardModel& card);
};

class SeriesParts : public Component {
 public:
  // Without a set only noSeriesText is left to read: the name and detail become blank and the four
  // protector names are hidden.
  void Show(const std::optional<EffectSeries>& effectSeries);
  void SetSeriesNameValueText(const std::string& name) { seriesNameValueText->SetQuestSkillNameValueView(name); }
  void SetSeriesDetailValueText(const std::string& text) { seriesDetailValueText->SetQuestSkillDetailValueView(text); }
  // The number must be from 0 to 3, as at() throws beyond the four wired texts.
  void SetSeriesProtectorName(int seriesProtectorIconImageNum, bool isGetSeriesProtector, const std::string& name) {
    seriesProtectorNameValueTextList.at(static_cast<size_t>(seriesProtectorIconImageNum))->SetText(name);
  }

 private:
  WIRED(Card::QuestSkillNameValue, seriesNameValueText);
  WIRED(Card::QuestSkillDetailValue, seriesDetailValueText);
  WIRED_LIST(Text, seriesProtectorNameValueTextList, 4);  // head, arm, breast, foot
  WIRED(Text, noSeriesText);
};

// The steps of a story that are open, and what opens the next.
class CardStoryParts : public ScrollView {
 public:
  // Starts the story over for a card: stops the scrolling, returns to the start, and shows the
  // hint only if a further step exists.
  void Init(const CardStory& story);

 private:
  class NextStepHint : public Component {
   public:
    WIRED(Text, storyLockTitleText);
    WIRED(Text, storyLockValueText);
  };
  class StoryPage : public Component {
   public:
    WIRED(HyphenationTextComponent, storyValueText);
    WIRED(NextStepHint, storyLockValueParts);
  };

  // Wired under the name "content" and not under the member's own name, so renaming the member
  // leaves the binding alone.
  WIRED_AS(StoryPage, page, "content");
};

}  // namespace Varek::View::CardDetail
