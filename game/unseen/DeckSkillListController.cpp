// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DeckSkillListController.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/CommonUITools.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/common/Copies.h"

namespace Varek::Controller::Deck {

using Model::Skill::SkillCategory;

// Lists the skills of a deck's cards, one category at a time. Initialize starts the loading, which
// keeps the deck's slots and then selects the front skills. From there each selection marks its
// button, destroys the old rows and builds new ones from the kept slots, without asking for the
// slots again.
SCENE("DeckSkillList", DeckSkillListController);

static int SkillIdOf(const CardMstModel& master, SkillCategory category) {
  switch (category) {
    case SkillCategory::Front: return master->frontSkillMstId;
    case SkillCategory::Auto: return master->autoSkillMstId;
    case SkillCategory::Quest: return master->questSkillMstId;
    case SkillCategory::None:
    case SkillCategory::LimitBreak: break;
  }
  // Zero stands for the categories that have no skill id here, None and LimitBreak.
  return 0;
}

void DeckSkillListController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) StartTask(InitialSequence(*given));
}

// The table of the player's cards may have been dropped, so it is asked for too.
Routine DeckSkillListController::InitialSequence(InitialData initialData) {
  const auto slots =
      co_await DeckDetailModelRepository::GetDeckDetailModelList(initialData.deckId, CommonUITools::ShowErrorPopup);
  // The card list itself is not used here, but its failure ends the sequence, since the rows look
  // up their cards by id.
  if (!slots || !co_await CardModelRepository::GetCardModelList(CommonUITools::ShowErrorPopup)) co_return;
  deckDetailModelList = *slots;
  Log::Debug("deckDetailModelList:{}", deckDetailModelList.size());
  OnSelect(SkillCategory::Front);
}

void DeckSkillListController::OnSelect(SkillCategory skillCategory) {
  for (const auto& button : categoryButtons)
    button->GetComponent<Image>()->SetSprite(
        SpriteSource::Find(button->Category() == skillCategory ? "button" : "quietButton"));
  // UpdateSkillPartsList only appends, so without this the rows of the former category would stay
  // above the new ones.
  DestroyCopies(skillPartsList);
  UpdateSkillPartsList(deckDetailModelList, skillCategory);
}

void DeckSkillListController::UpdateSkillPartsList(const std::vector<DeckDetailModel>& slots,
                                                   SkillCategory skillCategory) {
  for (const auto& slot : slots) {
    const auto card = CardDataModelRepository::GetByCardDataId(slot->cardDataId);
    // A slot whose card is not found goes on with a blank card. If that leads to no master, the
    // slot gets no row.
    const auto master = CardMstModelRepository::GetByCardMstId(card.OrBlank().cardMstId);
    if (!master) continue;
    const auto skill = Model::Skill::SkillMstModelRepository::GetBySkillId(SkillIdOf(master, skillCategory));
    skillPartsList.emplace_back(AddCopy(skillPartsPrefab, skillList->Content().Get()))->Initialize(card, master, skill);
  }
}

}  // namespace Varek::Controller::Deck
