/*
 * Walks a new player through the tutorial by packing each request, handing it straight to the
 * handler for its path and unpacking the answer. The tests put ann at a chosen step with
 * SkipFirstRun, make calls, and compare the answers with what is left in her records. What they
 * guard is the order: a step before its turn or a second time is refused, and a draw that was not
 * kept is still there on the next visit.
 */
#include <gmock/gmock.h>

#include "engine/device/DataFolders.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "standin/relay/Relay.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::Gacha;
using namespace Varek::Net::Http::Tutorial;
using Korvo::BriscEmptyReq;

struct FirstRunCalls : testing::Test {
  template <class Res, class Req = BriscEmptyReq>
  Res Call(const std::string& path, const Req& request = {}) {
    Res answer;
    std::string error;
    // EXPECT and not ASSERT, because gtest's ASSERT macros work only in functions that return
    // void. An ApiError from the handler passes through here to the caller, which is what the
    // EXPECT_THROW checks rely on.
    EXPECT_TRUE(Engine::Unpack(Handler::Find(path)->Answer(Engine::Pack(request), ann), answer, error)) << error;
    return answer;
  }
  int Next(int finished = 0) {
    return Call<GetNextTutorialMstIdRes>(TutorialApi::GetNextTutorialMstIdUrl, GetNextTutorialMstIdReq{finished})
        .nextTutorialMstId;
  }
  bool Name(const std::string& name) {
    return Call<SetUserNameRes>(TutorialApi::SetUserName.url, SetUserNameReq{name}).success;
  }
  bool Choose(int characterMstId) {
    return Call<SetCharacterRes>(TutorialApi::SetCharacter.url, SetCharacterReq{characterMstId}).success;
  }

  // The order of these three matters: members are built from top to bottom, the world takes the
  // relay, and ann refers to a player whom the world holds.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  Player& ann = world.FindOrAdd("ann");
};

// A world from before there were versions has version 0 for everybody.
TEST_F(FirstRunCalls, NewTermsAreAskedForOnceAndNeverRightAfterTheFirst) {
  const auto isAsked = [&] {
    return Call<IsViewReAgreementLegalDocumentRes>(TutorialApi::IsViewReAgreementLegalDocument.url)
        .isViewReAgreementLegalDocument;
  };
  SkipFirstRun(ann, FirstRunStep::Documents);
  EXPECT_TRUE(isAsked());
  Call<AgreeLegalDocumentRes>(TutorialApi::AgreeLegalDocument.url);
  EXPECT_FALSE(isAsked());
  // Raising the version of the world makes ann's agreement an old one, so she is asked again.
  world.config.One<LegalDocuments>().version++;
  EXPECT_TRUE(isAsked());
  SkipFirstRun(ann, FirstRunStep::Name);
  ann.One<LegalDocuments>() = {};
  EXPECT_TRUE(Name("Ann"));
  EXPECT_TRUE(isAsked());
  Call<ReagreeLegalDocumentRes>(TutorialApi::ReagreeLegalDocument.url);
  EXPECT_FALSE(isAsked());
}

TEST_F(FirstRunCalls, EachStepIsTakenOnceAndInItsTurn) {
  constexpr const char *list = TutorialApi::QuarnTutorialGachaDrawnResultUrl,
                       *keep = TutorialApi::QuarnTutorialGachaExec.url;
  SkipFirstRun(ann, FirstRunStep::Documents);
  EXPECT_EQ(Next(), 1);
  EXPECT_FALSE(Name("Ann"));
  EXPECT_TRUE(Call<AgreeLegalDocumentRes>(TutorialApi::AgreeLegalDocument.url).success);
  EXPECT_FALSE(Call<AgreeLegalDocumentRes>(TutorialApi::AgreeLegalDocument.url).success);

  const auto top = Call<GetTutorialGachaTopRes>(TutorialApi::GetGachaTopInfo.url);
  ASSERT_EQ(top.gachaList.size(), 1u);
  EXPECT_EQ(top.gachaList[0].gachaMstId, 3);
  // Nothing has been drawn yet, so there is nothing to keep.
  EXPECT_THROW(Call<TutorialGachaExecRes>(keep), ApiError);
  const size_t cards = CardsOf(ann).size();
  const auto first = Call<QuarnTutorialGachaDrawnResultRes>(list).result;
  const auto last = Call<QuarnTutorialGachaDrawnResultRes>(list).result;
  ASSERT_EQ(last.size(), 11u);
  EXPECT_EQ(CardsOf(ann).size(), cards);
  const auto kept = Call<TutorialGachaExecRes>(keep);
  EXPECT_EQ(kept.nextTutorialMstId, 3);
  EXPECT_EQ(CardsOf(ann).size(), cards + 11);
  // The kept cards stand behind those she had, in the order of the last list: its entry i is card
  // number cards + i.
  for (size_t i = 0; i < last.size(); i++) EXPECT_EQ(CardsOf(ann)[cards + i].cardMstId, last[i].objectId);
  EXPECT_THROW(Call<TutorialGachaExecRes>(keep), ApiError);

  // A refused name does not use up the step, or "Ann" would fail afterwards.
  for (const char* name : {"", "  ", "ngword", "Annabel of Lee"}) EXPECT_FALSE(Name(name)) << name;
  EXPECT_TRUE(Name("Ann"));
  EXPECT_FALSE(Name("Bob"));
  EXPECT_FALSE(Choose(4));
  EXPECT_TRUE(Choose(5));
  EXPECT_FALSE(Choose(1));
  EXPECT_EQ(UserDataOf(ann).gvgCharacterMstId, 5);
  EXPECT_EQ(Next(3), 5);
  EXPECT_EQ(Next(5), 6);
  // Reporting step 5 twice gives 6 both times; a repeated call must not move her on.
  EXPECT_EQ(Next(5), 6);
  CompleteFirstRunStep(ann, FirstRunStep::Battle);
  EXPECT_EQ(Next(), 100);
  EXPECT_EQ(UserDataOf(ann).name, "Ann");
}

TEST_F(FirstRunCalls, WhoGoesBeforeKeepingTheFirstDrawFindsItAgain) {
  SkipFirstRun(ann, FirstRunStep::Draw);
  const auto open = [this] { Call<GetTutorialGachaTopRes>(TutorialApi::GetGachaTopInfo.url); };
  const auto draw = [this] {
    std::vector<int> cards;
    for (const auto& each :
         Call<QuarnTutorialGachaDrawnResultRes>(TutorialApi::QuarnTutorialGachaDrawnResultUrl).result)
      cards.push_back(each.objectId);
    return cards;
  };
  open();
  const auto first = draw(), last = draw();
  EXPECT_NE(first, last);
  open();
  // After reopening, the first request repeats the last draw, and the one after it draws anew.
  EXPECT_EQ(draw(), last);
  EXPECT_NE(draw(), last) << "it can be drawn again";
}

}  // namespace
}  // namespace Standin
