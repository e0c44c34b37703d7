/*
 * Builds the stage of a draw from templates and hangs guides, books and effects under it. The
 * loading functions pick a list of book names and a folder, LoadBooks makes one book for each
 * name, and Furnish gives it its two looks, its effects and a closed start. A name's index in its
 * list becomes the book's order, from which GachaBookFlight takes both its place and its turn.
 * Roots are switched off right after loading and are returned that way. An unexpected count logs a
 * warning and yields a root without books.
 */
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/effects/Effect.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/gacha/GachaModel.h"

namespace Varek::View::Gacha {

using BookEnumeration = GachaContext::BookEnumeration;

namespace {

using Names = std::span<const char* const>;

// The books by their names, from the first place of the stage to the last.
constexpr const char* tenBooksName[] = {"A", "B", "eleven", "H", "I", "C", "G", "J", "D", "F", "E"};
// A letter has no place of its own, only its index counts: H is the first of these five, but the
// fourth of the eleven above.
constexpr const char* fiveBooksName[] = {"H", "I", "J", "F", "E"};
constexpr const char* recycleTenBooksName[] = {"I", "eleven", "G", "J", "A", "C", "H", "F", "B", "E", "D"};
constexpr const char* recycleFiveBooksName[] = {"A", "B", "C", "D", "E"};

// Effects are named as their data. Those of a book lie under its card.
constexpr const char* bookEffects[] = {GachaDefine::BookSEffectName, GachaDefine::BookSSEffectName, "eff_BookLanding"};
constexpr const char* oneGachaEffects[] = {"eff_DoorLight"};
constexpr const char* tenGachaEffects[] = {"eff_BooksWhirl"};

// Templates. All books of a folder look alike.
class GachaCommonBook : public GachaAnimationBook {};
// The empty subclasses give the paths below types of their own, while Load asks for the shared
// base, so that the code treats both looks alike.
class GachaRareBook : public GachaAnimationBook {};
class GachaTenBooksView : public GachaBookResultView {};
class GachaSingleBookView : public GachaBookResultView {};
class RecycleGachaBookView : public GachaBookResultView {};
class GachaBooksShade : public Component {};
class GachaThirdAnniversaryResultRoot : public GachaAnimationBeforeResultController {
  WIRED(SpriteRenderer, festoon);
};
struct GachaDuzaviFigure : Component {
  WIRED_SELF(Figure, guide);
};
struct GachaRezeFigure : Component {
  WIRED_SELF(Figure, guide);
};
struct GachaRezeHeadFigure : Component {
  WIRED_SELF(Figure, guide);
};

// Adjacent literals join into one path, which has to equal the folder and name that Load puts
// together. The paths that end in an underscore serve a whole row, as the letter is added after
// loading.
#define BEFORE_RESULT "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/"
PREFAB(BEFORE_RESULT "BeforeResultRoot", GachaAnimationBeforeResultController);
PREFAB(BEFORE_RESULT "BeforeResultRootThirdAnniversary", GachaThirdAnniversaryResultRoot);
PREFAB(BEFORE_RESULT "gch_book_K", GachaSingleBookView);
PREFAB(BEFORE_RESULT "TenBooks/gch_book_", GachaTenBooksView);
PREFAB(BEFORE_RESULT "RecycleTenBooks/gch_book_", RecycleGachaBookView);
PREFAB(BEFORE_RESULT "TenBooksContent/gch_book_Comon", GachaCommonBook);
PREFAB(BEFORE_RESULT "TenBooksContent/gch_book_Rare", GachaRareBook);
PREFAB(BEFORE_RESULT "Dummy/gch_book_shade", GachaBooksShade);
PREFAB(BEFORE_RESULT "GachaSpineCharacter/gch_obs01_dzv", GachaDuzaviFigure);
PREFAB(BEFORE_RESULT "GachaSpineCharacter/gch_obs02_rez", GachaRezeFigure);
PREFAB(BEFORE_RESULT "GachaSpineCharacter/gch_obs02_rez_head", GachaRezeHeadFigure);
#undef BEFORE_RESULT

// Named as its template, which is how clips find it.
template <class T = Component>
Ref<T> Load(const char* folder, const char* name, SceneObject* parent = nullptr) {
  // Nothing is put between the two, so the folder must bring its own closing slash.
  const auto made = Prefabs::Instantiate(std::string(folder) + name, parent);
  made->SetName(name);
  return made->GetComponent<T>();
}

// The result keeps the order of the names. Furnish relies on it when it takes effects by index.
std::vector<Ref<SceneObject>> LoadAllEffects(SceneObject& parent, Names names) {
  std::vector<Ref<SceneObject>> effects;
  for (const char* name : names) {
    SceneObject& effect = Effect::Create(EffectData::BuiltIn(name), &parent)->GetObject();
    effect.SetName(name);
    effects.push_back(&effect);
  }
  return effects;
}

// The clips switch them on.
void LoadStageEffects(GachaAnimationBeforeResultController& root, Names names) {
  for (const auto& effect : LoadAllEffects(root.GetObject(), names)) effect->SetActive(false);
}

Ref<GachaAnimationBook> LoadContent(GachaBookResultView& book, const char* name) {
  const auto content =
      Load<GachaAnimationBook>(GachaDefine::GachaBeforeResultTenBooksContentResourcesPath, name, &book.GetObject());
  // Goes behind all that the book holds so far, so what is loaded later lies further back.
  content->GetObject().SetAsFirstSibling();
  return content;
}

// From the back: the glow of its card, the two looks, and the card.
void Furnish(GachaBookResultView& book, GachaCardResultView& card) {
  // Rare comes before common because each one goes to the very back: this leaves common behind
  // rare, and both behind the card.
  const auto rare = LoadContent(book, GachaDefine::RareBookrefabName);
  const auto common = LoadContent(book, GachaDefine::CommonBookPrefabName);
  book.SetCommonBook(&common->GetObject(), common->Root());
  book.SetRareBook(&rare->GetObject(), rare->Root(), rare->Effect());
  const auto effects = LoadAllEffects(book.GetObject(), bookEffects);
  // One after another goes to the back, which reverses bookEffects: landing, SS, S, then common,
  // rare and the card.
  for (const auto& effect : effects) effect->SetAsFirstSibling();
  card.SetSRarityEffect(effects[0]);
  card.SetSSRarityEffect(effects[1]);
  // Hides the S and SS glows. The landing effect stays active, as GachaBookFlight::Land looks it
  // up by name and triggers it.
  card.ResetRarityEffect();
  // Has to follow SetCommonBook and SetRareBook: it hides both looks, and would pass over any that
  // the book doesn't know yet.
  book.Reset();
}

void LoadBooks(GachaBookRow& root, Names names, const char* folder) {
  // Comes first because the loop assigns to the row by index and never appends.
  root.InitRepeatCount(static_cast<int>(names.size()));
  for (size_t i = 0; i < names.size(); i++) {
    const auto book = Load<GachaBookResultView>(folder, GachaDefine::GachaPrefabNamePrefax, &root.AllBooksRoot());
    // Load has named the book after the bare template, so without the letter all books of the row
    // would share one name.
    book->GetObject().SetName(GachaDefine::GachaPrefabNamePrefax + std::string(names[i]));
    // Among eleven, the book "eleven" has index 2, so it flies to placesOfEleven[2], the third
    // place of the top row, and starts after two others.
    book->GachaCardResultView()->SetInitialBookOrder(static_cast<BookEnumeration>(i));
    Furnish(*book, *book->GachaCardResultView());
    root.GachaAllBooksResultView()[i] = book;
  }
}

}  // namespace

void GachaAnimationPrefabFactory::LoadTensBooks(GachaBookRow& root) {
  LoadBooks(root, tenBooksName, GachaDefine::GachaBeforeResultTenBooksResourcesPath);
}
void GachaAnimationPrefabFactory::LoadFiveBooks(GachaBookRow& root) {
  LoadBooks(root, fiveBooksName, GachaDefine::GachaBeforeResultTenBooksResourcesPath);
}
void GachaAnimationPrefabFactory::LoadRecycleTensBooks(GachaBookRow& root) {
  LoadBooks(root, recycleTenBooksName, GachaDefine::RecycleGachaBeforeResultTenBooksResourcesPath);
}
void GachaAnimationPrefabFactory::LoadRecycleFiveBooks(GachaBookRow& root) {
  LoadBooks(root, recycleFiveBooksName, GachaDefine::RecycleGachaBeforeResultTenBooksResourcesPath);
}

// The book goes to the controller as its single view and not into the row's list.
// GachaBookFlight::Books asks for that view first. Its card is the one from
// GachaOneCardResultView, which has no order set here.
void GachaAnimationPrefabFactory::LoadOneBook(GachaAnimationBeforeResultController& root) {
  const auto book = Load<GachaBookResultView>(GachaDefine::GachaBeforeResultResourcesPath,
                                              GachaDefine::OneGachaPrefabName, &root.AllBooksRoot());
  Furnish(*book, *book->GachaOneCardResultView());
  // CreateAnimationRootPrefab reads this count to leave out what only several books need.
  root.SetRepeatCount(1);
  root.SetGachaOneBookResultView(book);
}

GachaAnimationPrefabFactory::Root GachaAnimationPrefabFactory::LoadRootPrefab(const GachaModel& gachaModel) {
  const char* name = GachaContext::GetAnimationBackgroundPrefabName(gachaModel.isThirdAnniversary);
  const auto root = Load<GachaAnimationBeforeResultController>(GachaDefine::GachaBeforeResultResourcesPath, name);
  root->GetObject().SetActive(false);
  return root;
}

GachaAnimationPrefabFactory::Root GachaAnimationPrefabFactory::CreateAnimationRootPrefab(int repeatCount,
                                                                                         const GachaModel& gachaModel) {
  using enum GachaContext::GachaRepeatCount;
  const Root root = LoadRootPrefab(gachaModel);
  root->InitGachaCharacterSpine();
  switch (static_cast<GachaContext::GachaRepeatCount>(repeatCount)) {
    case One: LoadOneBook(*root); break;
    case Five: LoadFiveBooks(*root); break;
    case Eleven: LoadTensBooks(*root); break;
    // Leaves early, with the guides in place but no books, shade or stage effects.
    default: Log::Warning(GachaDefine::InvalidRepeatCountWarningText, repeatCount); return root;
  }
  // Reached with one, five or eleven books alike. The shade and the second set of effects below
  // are only for several.
  LoadStageEffects(*root, oneGachaEffects);
  if (root->RepeatCount() == 1) return root;
  // Made after the books but moved to the front of the sibling list, so that it lies behind them.
  Load(GachaDefine::GachaBeforeResultDummyResourcesPath, "gch_book_shade", &root->AllBooksRoot())
      ->GetObject()
      .SetAsFirstSibling();
  LoadStageEffects(*root, tenGachaEffects);
  return root;
}

// Loads a plain row instead of the controller of a draw, so there are no guides, shade or stage
// effects to add.
Ref<GachaBookRow> GachaAnimationPrefabFactory::LoadRecycleAnimationRootPrefab(int repeatCount) {
  using enum GachaContext::GachaRepeatCount;
  const auto root = Load<GachaBookRow>(GachaDefine::GachaResourcesPath, GachaDefine::RecyclePrefabName);
  root->GetObject().SetActive(false);
  switch (static_cast<GachaContext::GachaRepeatCount>(repeatCount)) {
    // Past the fallthrough nothing tells 22 from 11, as both load the same eleven books, so the
    // flag is set here.
    case TwentyTwo: root->SetIs22Gacha(true); [[fallthrough]];
    case Eleven: LoadRecycleTensBooks(*root); break;
    case Five: LoadRecycleFiveBooks(*root); break;
    default: Log::Warning(GachaDefine::InvalidRepeatCountWarningText, repeatCount);
  }
  return root;
}

Ref<Figure> GachaAnimationPrefabFactory::InitGachaCharacterSpine(const char* objectName, SceneObject& parent) {
  return Load<Figure>(GachaDefine::GachaSpineCharacterResourcesPath, objectName, &parent);
}

void GachaAnimationPrefabFactory::SetGachaCharacterSpineTexture(const Ref<Figure>& figure,
                                                                const TexturePtr& texture2D) {
  // Only page 0 is exchanged, so a costume has to fit on that one page.
  figure->SetPage(0, texture2D);
}

}  // namespace Varek::View::Gacha
