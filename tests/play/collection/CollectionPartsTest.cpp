/*
 * Puts a collection list on the quest menu's screen, feeds it four entries directly, and reads the
 * tab counters as the kind on show changes. Both tests call Open first, because it starts the
 * scene and fills `lists`, which the rest goes through. SetUI then picks the kind, and the
 * counters are read from the objects on the screen.
 */
#include "game/controller/collection/CollectionParts.h"
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardMstContainer.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

struct CollectionLists : PlayFixture {
  Ref<CollectionParts> lists;

  void Open(bool knowsUnits) {
    Start("QuestMenu");
    const auto object = SceneObject::Create("lists", &BaseController::Instance()->GetObject());
    object->GetTransform().Stretch();
    object->AddComponent<Image>()->SetColor(Color::FromBytes(40, 26, 20));
    lists = object->AddComponent<CollectionParts>();
    CollectionParts::Entries entries;
    const auto add = [&](CollectionObjectType type, int id) {
      entries.emplace_back(
          Data::Collection::CollectionDataRecord{.objectType = static_cast<int>(type), .objectId = id});
    };
    // The expected counts below come from these entries: two weapons, one nightmare, one job, and
    // nothing for armour or heroes.
    add(CollectionObjectType::Weapon, 110);
    add(CollectionObjectType::Weapon, 102);
    add(CollectionObjectType::NightMare, 304);
    add(CollectionObjectType::Character, 1);
    Data::Tutorial::UserMiniTutorialDataRecord progress;
    // With t57 false the fifth tab stays hidden, which the second test checks.
    progress.t57 = knowsUnits;
    lists->SetData(entries, MakePtr<Model::Card::CardMstContainer>(),
                   Model::Tutorial::MiniTutorialModel(progress, std::nullopt));
  }
};

TEST_F(CollectionLists, EachKindCountsWhatThePlayerHasHad) {
  Open(true);
  const struct {
    CollectionObjectType type;
    const char *name, *owned;
    size_t acquired;
  } cases[] = {{CollectionObjectType::Weapon, "weapons", "2 / ", 2},
               {CollectionObjectType::Protector, "armour", "0 / ", 0},
               {CollectionObjectType::NightMare, "nightmares", "1 / ", 1},
               {CollectionObjectType::Character, "jobs", "1 / ", 0},
               {CollectionObjectType::BattleCharacterMultiple, "heroes", "0 / ", 0}};
  // `tab` goes up by one for each row, so the rows must stand in the order of the tabs on the
  // screen.
  for (int tab = 0; const auto& [type, name, owned, acquired] : cases) {
    SCOPED_TRACE(name);
    lists->SetUI(type, "Nothing yet.", false);
    Pass(0.5);
    const std::string count = TextOf("tabs#" + std::to_string(tab++) + "/countValueText");
    EXPECT_TRUE(count.starts_with(owned)) << count;
    // This number matters just for kinds shown as cards; for the others the column has no effect.
    if (lists->IsCardView()) EXPECT_EQ(lists->AcquiredCardModelList().size(), acquired);
    Shot(name);
  }
}

TEST_F(CollectionLists, OnlyOwnedCardsAreCountedWhenTheOthersAreHidden) {
  Open(false);
  EXPECT_FALSE(IsShown("tabs4")) << "nobody has told the player of heroes";
  auto settings =
      CardListExtensionModelRepository::GetByCardListExtension(CardPageType::Collection, CollectionObjectType::Weapon);
  // `settings` is a copy, so it has to be stored again, and before SetUI, for the list to take it
  // up.
  settings.isAcquired = true;
  CardListExtensionModelRepository::SetCardListExtensionModel(settings);
  lists->SetUI(CollectionObjectType::Weapon, "Nothing yet.", false);
  // With the cards not owned left out, the total falls to the two weapons owned.
  SeeText("tabs#0/countValueText", "2 / 2");
  // Material is none of the five kinds tried above; switching to it must leave the weapon counter
  // as it was.
  lists->SetUI(CollectionObjectType::Material, "", false);
  SeeText("tabs#0/countValueText", "2 / 2");
}

}  // namespace
}  // namespace Play
