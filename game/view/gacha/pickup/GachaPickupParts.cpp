/*
 * Writes a card's name, rarity, cost, stats, skill and story into the parts of a pickup page, and
 * keeps the row of page dots. The story takes the most work: it is measured in places the width of
 * a Japanese character and cut either by total length or by rows, with dots added where it was
 * cut. The page dots keep their own index and step by themselves, so SetUI must be called once for
 * each page the board turns.
 */
#include "game/view/gacha/pickup/GachaPickupParts.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/config/gacha/GachaTexts.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

using Config::Gacha::GachaTexts;

namespace {

// The room is counted in Japanese characters. Two letters of an alphabet share the place of one; in a text that becomes
// smaller to fit, four.
int PlacesOf(const std::string& text, int letters = 2) {
  // Three kanji and three Latin letters make 3 * 2 + 3 = 9, rounded up to 5 places. The count goes
  // by UTF-16 units, so a character outside the basic plane takes two places.
  int taken = 0;
  for (const char16_t c : ToUtf16(text)) taken += c < 0x1100 ? 1 : letters;
  return (taken + letters - 1) / letters;
}

// A word that would be torn is left out.
std::string BeginningOf(const std::string& text, int places, int letters = 2) {
  const std::u16string characters = ToUtf16(text);
  size_t end = 0;
  for (int taken = 0; end < characters.size(); end++)
    if ((taken += characters[end] < 0x1100 ? 1 : letters) > letters * places) break;
  // With 4 places, "Hello big world" has room for "Hello bi"; the space at 5 lies past the middle,
  // 4, so "Hello" is left. An earlier space is ignored, as it would cost half the text or more.
  if (const size_t space = characters.rfind(u' ', end);
      end < characters.size() && space != characters.npos && space > end / 2)
    end = space;
  return Substring(text, 0, static_cast<int>(end));
}

}  // namespace

void GachaPickupTitleView::SetUI(const CardMstModel& cardMstModel) {
  pickupNameText->SetText(cardMstModel->name);
  pickupRarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(cardMstModel->rarity));
}

void GachaPickupStatusView::SetUI(const CardMstModel& cardMstModel) {
  costText->SetText(std::to_string(cardMstModel->deckCost));
  attributeImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(cardMstModel->attribute));
  weaponImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(cardMstModel->cardDetailType));
}

void GachaPickupStatsView::SetUI(const CardMstModel& cardMstModel, int level) {
  const auto show = [&](const Ref<Text>& text, CardStat stat) {
    text->SetText(ToStringExtand::ToStringWithComma(cardMstModel.StatAt(stat, level)));
  };
  show(attackText, CardStat::Attack);
  show(magicAttackText, CardStat::MagicAttack);
  show(defenseText, CardStat::Defence);
  show(magicDefenseText, CardStat::MagicDefence);
}

void GachaPickupCommonSkillView::SetUI(const std::string& skillName, const SpritePtr& skillIcon) {
  skillLabelText->SetText(GachaTexts::WeaponPickupHighlightSkillText());
  skillNameText->SetText(skillName);
  skillIconImage->SetSprite(skillIcon);
}

void GachaPickupNightmareSkillView::SetUI(const std::string& skillName, const SpritePtr& skillIcon) {
  // The base call writes the weapon label, so the nightmare label has to come after it.
  GachaPickupCommonSkillView::SetUI(skillName, skillIcon);
  skillLabelText->SetText(GachaTexts::NightmarePickupHighlightSkillText());
}

void GachaPickupDescriptionView::SetUI(const CardStoryMstModel& cardStoryMstModel) {
  // A missing story is logged, and the method goes on with a blank record.
  if (!cardStoryMstModel) Log::Error("GachaPickupDescriptionView :: cardStoryMstModel is null");
  const std::string story = LocalizationManager::ReplaceLinebreaker(cardStoryMstModel.OrBlank().story);
  descriptionText->SetText(isShortenedByLines ? ShortenByLines(story) : Shorten(story));
}

std::string GachaPickupDescriptionView::Shorten(const std::string& story) {
  constexpr int letters = 4;
  if (PlacesOf(story, letters) <= maxLenght) return story;
  // One place is kept free for the three dots, which at four letters to a place fit into it. Trim
  // only serves to find where the words end, so blanks before the dots go.
  const std::string start = BeginningOf(story, maxLenght - 1, letters), words = Trim(start);
  return start.substr(0, start.find(words) + words.size()) + lastCharacter;  // an indented one stays so
}

std::string GachaPickupDescriptionView::ShortenByLines(const std::string& story) {
  auto lines = Split(story, "\n");
  size_t cut = 0;
  int rowsBefore = 0;
  for (int line = 0, wrapped = 0; line < std::ssize(lines) && line + wrapped < maxLine; line++) {
    cut = static_cast<size_t>(line);
    rowsBefore = line + wrapped;
    // Adds the rows a line takes beyond its first: 16 places give 16 / 17 = 0, 20 places give 1.
    wrapped += PlacesOf(lines[cut]) / (maxLineChar + 1);
  }
  // Lines of 10, 20 and 40 places: the first two fill three rows, so the third has (4 - 3) * 16 =
  // 16 places and is cut to 15.
  const int room = (maxLine - rowsBefore) * maxLineChar;
  if (PlacesOf(lines[cut]) > room)
    lines[cut] = BeginningOf(lines[cut], room - 1);
  else if (cut + 1 == lines.size())
    return story;
  lines[cut] += lastCharacter;
  return Join(lines, "\n");
}

void GachaPickupTransitionIconView::SetState(bool isOnState) {
  onStateIconImage->SetEnabled(isOnState);
  offStateIconImage->SetEnabled(!isOnState);
}

void GachaPickupTransitionIconsView::Init(int pickupNum, int startIndex) {
  // Inclusive, since pickupNum is the highest index: 0 gives one dot. The dots are appended, so
  // Reset has to come before a second Init.
  for (int i = 0; i <= pickupNum; i++)
    gachaPickupTransitionIconViews.push_back(
        AddCopy(Ref<GachaPickupTransitionIconView>(gachaPickupTransitionIconViewPrefab)));
  horizontalLayoutGroup->SetSpacing(static_cast<float>(ComputeSpacing()));
  Light(startIndex);
}

int GachaPickupTransitionIconsView::ComputeSpacing() const {
  // Indexed by the number of dots: two stand 60 apart, seven 5. From eight on there is no spacing.
  constexpr int spacings[] = {0, 0, 60, 40, 30, 20, 10, 5};
  return Count() < static_cast<int>(std::size(spacings)) ? spacings[Count()] : 0;
}

void GachaPickupTransitionIconsView::SetUI(bool isLeft) {
  // Adding Count() - 1 steps back without going negative: from 0 of 5 dots, (0 + 4) % 5 = 4. The
  // check keeps the modulo from dividing by zero.
  if (Count() > 0) Light((currentIndex + (isLeft ? Count() - 1 : 1)) % Count());
}

void GachaPickupTransitionIconsView::Light(int index) {
  currentIndex = index;
  for (int i = 0; i < Count(); i++) gachaPickupTransitionIconViews[i]->SetState(i == index);
}

// Leaves currentIndex alone, so the next SetUI steps on from the page that was lit before.
void GachaPickupTransitionIconsView::SetAll(bool isOnState) {
  for (const auto& dot : gachaPickupTransitionIconViews) dot->SetState(isOnState);
}

void GachaPickupTransitionIconsView::Reset() { DestroyCopies(gachaPickupTransitionIconViews); }

}  // namespace Varek::View::Gacha
