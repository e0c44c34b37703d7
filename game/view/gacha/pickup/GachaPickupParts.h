/*
 * Declares the small components from which the pickup pages are put together, and the row of dots
 * below them. Each part is filled through SetUI with a card, a story or a skill and writes it
 * straight into its texts and images, keeping no copy. Only the dots hold state: Init creates
 * them, SetUI moves the light by one and Reset removes them.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/card/CardSideMstModels.h"

// What a page of pickups says about its card.
namespace Varek::View::Gacha {

class GachaPickupTitleView : public Component {
 public:
  void SetUI(const CardMstModel& cardMstModel);

 private:
  WIRED(Text, pickupNameText);
  WIRED(Image, pickupRarityImage);
};

class GachaPickupStatusView : public Component {
 public:
  void SetUI(const CardMstModel& cardMstModel);

 private:
  WIRED(Text, costText);
  WIRED(Image, attributeImage);
  WIRED(Image, weaponImage);
};

class GachaPickupStatsView : public Component {
 public:
  // Without a level, the stats are those at the card's OriginalMaxLevel.
  void SetUI(const CardMstModel& cardMstModel) { SetUI(cardMstModel, cardMstModel.OriginalMaxLevel()); }
  void SetUI(const CardMstModel& cardMstModel, int level);

 private:
  WIRED(Text, attackText);
  WIRED(Text, magicAttackText);
  WIRED(Text, defenseText);
  WIRED(Text, magicDefenseText);
};

class GachaPickupCommonSkillView : public Component {
 public:
  // Virtual, because the nightmare's part differs only in its label and reuses the rest.
  virtual void SetUI(const std::string& skillName, const SpritePtr& skillIcon);

 protected:
  WIRED(Text, skillLabelText);

 private:
  WIRED(Text, skillNameText);
  WIRED(Image, skillIconImage);
};
class GachaPickupNightmareSkillView : public GachaPickupCommonSkillView {
 public:
  void SetUI(const std::string& skillName, const SpritePtr& skillIcon) override;
};

// The beginning of the card's story.
class GachaPickupDescriptionView : public Component {
 public:
  // Compared with places at four letters each, so 42 also means up to 168 Latin letters.
  static constexpr int maxLenght = 42;  // Japanese characters; so below
  // Here two letters share a place: a row holds 16 Japanese characters or 32 Latin letters.
  static constexpr int maxLine = 4, maxLineChar = 16;
  static constexpr const char* lastCharacter = "...";

  void SetUI(const CardStoryMstModel& cardStoryMstModel);  // none: the text goes
  static std::string Shorten(const std::string& story);
  // Ends the line in which the room for `maxLine` rows is used up.
  static std::string ShortenByLines(const std::string& story);

 private:
  WIRED(Text, descriptionText);
  // Chooses between the two ways of shortening: by rows when true, by total length when false.
  AUTHORED(bool, isShortenedByLines, false);
};

class GachaPickupTransitionIconView : public Component {
 public:
  void SetState(bool isOnState);
  // Reads the image itself, so there is no separate flag to keep in step.
  bool IsOn() const { return onStateIconImage->IsEnabled(); }

 private:
  WIRED(Image, offStateIconImage);
  WIRED(Image, onStateIconImage);
};

// A dot for each page. The highest index is given, not the number of pages.
class GachaPickupTransitionIconsView : public Component {
 public:
  void Init(int pickupNum, int startIndex = 0);
  // Steps one dot back or forward, going round at both ends.
  void SetUI(bool isLeft);
  void SetAll(bool isOnState);
  int ComputeSpacing() const;
  void Reset();

 protected:
  int Count() const { return static_cast<int>(gachaPickupTransitionIconViews.size()); }

  WIRED_SELF(HorizontalLayout, horizontalLayoutGroup);

 private:
  void Light(int index);

  WIRED_TEMPLATE(GachaPickupTransitionIconView, gachaPickupTransitionIconViewPrefab);
  std::vector<Ref<GachaPickupTransitionIconView>> gachaPickupTransitionIconViews;
  // Index of the lit dot, kept apart from the board's own page index.
  int currentIndex = 0;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupTransitionIconsView;
}  // namespace Varek
