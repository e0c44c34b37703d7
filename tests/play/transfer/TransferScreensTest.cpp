/*
 * Walks through moving an account to another device: by password, by a linked network, by the
 * game's own ID, and to another region. Some tests drive the screens while server.faults spoils
 * chosen calls, and check the words the player reads. Others skip the screens and ask the server
 * directly, through AskPartner for the partner's operations or CallAs for the game's API, to check
 * who is refused and when. Both kinds use OnServer or server.Run to arrange or inspect the
 * server's state between steps.
 */
#include "game/net/coin/CoinApi.h"
#include "game/net/server_migration/ServerMigrationApi.h"
#include "game/net/transfer/TransferApi.h"
#include "standin/server/PartnerOperation.h"
#include "standin/server/SigningKey.h"
#include "tests/play/transfer/TransferFixture.h"

namespace Play {
namespace {

using Net::Http::Transfer::TransferApi;

struct TransferWalk : TransferFixture {
  // The answer, or the code of the refusal.
  Json AskPartner(const std::string& who, const char* operation, std::initializer_list<Json::Member> request) {
    // A refusal is caught inside the callback and becomes plain data, so a test can compare codes.
    // The tests rely on code reading as 0 when the call was not refused.
    Json answer;
    OnServer(who, [&](Player& player) {
      try {
        answer = Standin::PartnerOperation::Find(operation)->run(Json::Object(request), player);
      } catch (const Standin::ApiError& refusal) {
        answer.Set("code", refusal.code);
      }
    });
    return answer;
  }
};

TEST_F(TransferWalk, OnlyAGoodPasswordIsSentAndItsIdIsShown) {
  server.faults.Add({.path = "*/requestMigrationCode", .delivery = Delivery::CutInTheMiddle});
  Start("TransferSetting");
  // In turn: empty, 7 characters, letters without a digit, digits without a letter, 21 characters,
  // and 8 characters whose digits are full-width and so do not count as numbers.
  for (const char* bad : {"", "abcdef1", "abcdefgh", "12345678", "abcdefghijklmnopqrst1", "あいうえお１２３"}) {
    Type("passwordRow/inputField", bad);
    Tap("confirmButton");
    SeeText("passwordRow/errorText",
            *bad ? "Your password must be 8 to 20 letters and numbers." : "Please enter your password.");
  }
  // The client turned them down by itself.
  EXPECT_TRUE(server.requests.All("*/registerMigrationPassword").empty());
  // Seven kana and one plain digit make 8 characters, and kana count as letters, so this one is
  // sent.
  Type("passwordRow/inputField", "あいうえおかき1");
  constexpr int refused = 6001, sentTwice = 4;
  const char *failed = "Registration failed", *mayHold = "may already be in effect";
  // The words follow what the client can know. Without a code, or after a plain refusal, nothing
  // was registered. After code 4, a status 500 or a cut answer the password may have been stored,
  // and saying it failed would mislead the player.
  const std::pair<Fault, const char*> failures[] = {
      {{.path = "*/requestMigrationCode", .delivery = Delivery::CutInTheMiddle}, failed},
      {{.path = "*/registerMigrationPassword", .errorCode = refused}, failed},
      {{.path = "*/registerMigrationPassword", .errorCode = sentTwice}, mayHold},
      {{.path = "*/registerMigrationPassword", .httpStatus = 500}, mayHold},
      {{.path = "*/registerMigrationPassword", .delivery = Delivery::CutInTheMiddle}, mayHold}};
  for (const auto& [fault, words] : failures) {
    server.faults.Add(fault);
    Tap("confirmButton");
    SeeWords(words);
    Tap("okBtn");
  }
  // Each fault was used up by its own tap, so this one goes through.
  Tap("confirmButton");
  SeePopup("TransferSettingConfirmPopup");
  EXPECT_FALSE(TextOf("transferIdValueText").empty());
}

TEST_F(TransferWalk, ALinkIsTakenFromAnotherPlayerButNotClearedAfterOtherFailures) {
  // Bob links the network account first, so that Ann finds it taken.
  EarlierRunOf("bob", [&] {
    Start("TransferSetting");
    TapAll({"snsRegisterButtons#1", "okBtn"});
  });
  server.faults.Add({.path = "*/requestMigration3rdPartyUserAccount", .httpStatus = 500});
  Start("TransferSetting");
  // Added after Start and for two calls. Both must be used up by the first tap, because the second
  // tap is to reach the real server and succeed.
  server.faults.Add({.path = "*/registerMigration3rdPartyUserAccount", .times = 2, .errorCode = 8041});
  Tap("snsRegisterButtons#1");
  SeeWords("could not be linked");
  // Clearing takes the link away from its holder, so it must not follow just any failure. It is
  // right only when the server says that somebody else has the account, as on the next tap.
  EXPECT_TRUE(server.requests.All("*/clearMigration*").empty());
  TapAll({"okBtn", "snsRegisterButtons#1", "okBtn"});
  SeeText("snsDescription", "Connected with Facebook.");
  EXPECT_EQ(server.requests.All("*/clearMigration*").size(), 1u);
  // Leaving the screen and coming back shows that the link was not merely drawn there.
  TapAll({"backButton", "footerButtonViewList#5", "transferButton", "okBtn"});
  SeeText("snsDescription", "Connected with Facebook.");
}

TEST_F(TransferWalk, WhoeverLinksAnAccountAndLosesTheAnswerReadsThatItIsLinked) {
  Start("TransferSetting");
  // The server has already acted when its answer is cut, so the link exists although the client
  // never heard of it.
  server.faults.Add({.path = "*/registerMigration3rdPartyUserAccount", .delivery = Delivery::CutInTheMiddle});
  Tap("snsRegisterButtons#1");
  SeeWords("has been linked");
}

TEST_F(TransferWalk, WhoeverUnlinksAnAccountAndLosesTheAnswerReadsThatTheLinkHasGone) {
  // The list of links, asked for on opening, arrives 3 seconds late and still says that there is
  // none. The link below is made in the meantime and must survive it.
  server.faults.Add({.path = "*/requestMigration3rdPartyUserAccount", .delay = std::chrono::seconds(3)});
  Start("TransferSetting");
  TapAll({"snsRegisterButtons#1", "okBtn"});
  Pass(5);  // the answer is older than the link
  SeeText("snsDescription", "Connected with Facebook.");
  // Unlinking signs in to the network first. If that fails, the link stays and the button can be
  // tapped again.
  server.faults.Add({.path = "*/socialLogin", .errorCode = 1100});
  Tap("snsUnregisterButtons#1");
  SeeWords("could not be unlinked");
  Tap("okBtn");
  server.faults.Add({.path = "*/unregisterMigration3rdPartyUserAccount", .delivery = Delivery::CutInTheMiddle});
  TapAll({"snsUnregisterButtons#1", "okBtn"});
  SeeWords("could not be reached");
  // Trying again finds the link already gone, and that counts as success.
  Tap("okBtn");
  SeeWords("has been unlinked");
  Tap("okBtn");
  See("snsRegisterButtons#1");
}

TEST_F(TransferWalk, WhoeverGivesUpUnlinkingAnAccountSeesWhatIsLeftOfTheLink) {
  Start("TransferSetting");
  // The faults are taken by value and get their paths here, so a caller states only what goes
  // wrong. The listing fault is meant for the question the screen asks after cancelBtn, when it
  // has to find out whether the link still exists.
  const auto giveUp = [&](Fault unlinking, Fault listing) {
    unlinking.path = "*/unregisterMigration3rdPartyUserAccount";
    listing.path = "*/requestMigration3rdPartyUserAccount";
    server.faults.Add(unlinking);
    server.faults.Add(listing);
    TapAll({"snsRegisterButtons#1", "okBtn", "snsUnregisterButtons#1", "okBtn"});
    SeeWords("could not be reached");
    Tap("cancelBtn");
  };
  // The cut answer belonged to an unlinking that was done, and the listing says so a second later.
  giveUp({.delivery = Delivery::CutInTheMiddle}, {.delay = std::chrono::seconds(1)});
  See("snsRegisterButtons#1");
  // With status 500 nothing was unlinked. The listing fails as well, so the screen keeps showing
  // what it knew.
  giveUp({.httpStatus = 500}, {.httpStatus = 500});
  SeeText("snsDescription", "Connected with Facebook.");
  // Really unlinks, since giveUp begins by linking. The two okBtn answer the question and the
  // result.
  TapAll({"snsUnregisterButtons#1", "okBtn", "okBtn"});
  giveUp({.delivery = Delivery::CutInTheMiddle}, {.delay = std::chrono::seconds(9)});
  // The late listing is still under way, so the old link is shown and can be unlinked before a new
  // one is made.
  TapAll({"snsUnregisterButtons#1", "okBtn", "okBtn", "snsRegisterButtons#1", "okBtn"});
  Pass(9);  // the answer is older than the new link
  SeeText("snsDescription", "Connected with Facebook.");
}

// It was unlinked from whoever had it then.
TEST_F(TransferWalk, NobodyUnlinksTheAccountOfAnotherPlayerWhoHasLinkedItSince) {
  AddPlayer("bob");
  Start("TransferSetting");
  TapAll({"snsRegisterButtons#1", "okBtn"});
  // Swapping their shelves gives Ann's link to Bob while her screen still offers to unlink it.
  OnServer([](Player& ann) { std::swap<Standin::Shelf>(ann, *ann.world.Find("bob")); });
  TapAll({"snsUnregisterButtons#1", "okBtn"});
  SeeWords("has been unlinked");
  // Ann reads that it is unlinked, which is true for her, but Bob's record must still hold the
  // account.
  OnServer("bob", [](Player& bob) { EXPECT_THAT(bob.Write().Write(), testing::HasSubstr("accountId")); });
}

TEST_F(TransferWalk, TheGamesServerMovesAnAccountAndHasTheWordsForIt) {
  CallAs<TransferApi::TransferRes>("ann", TransferApi::CreateTransferIdUrl,
                                   TransferApi::TransferReq{"annsaccount", "sesame42"});
  // A call numbered 1000 stands in Ann's books. Bob's device has counted fewer, so after the move
  // its next number must not be mistaken for an old one, or the callback at the end would not
  // come.
  OnServer([](Player& ann) { ann.All<Standin::NumberedCall>().push_back({"queryBalance", 1000}); });
  // From here on the device is Bob's.
  uuid = "bob";
  Start("TransferInput");
  TapAll({"transferButton", "okBtn"});
  const auto enter = [&](const char* password) {
    Type("idRow/inputField", "annsaccount");
    Type("passwordRow/inputField", password);
    Tap("confirmButton");
  };
  enter("ngword123");
  SeeText("passwordRow/errorText", "This password can't be used.");
  // Unlike the screen that sets a password, this one sends an empty one and leaves the answer to
  // the server.
  enter("");
  SeeWords("The ID or the password is wrong.");
  Tap("okBtn");
  enter("sesame42");
  SeeWords("Your game data has been transferred.");
  Tap("okBtn");
  SeeNoPopup();
  // The player of this device now has Ann's gold.
  OnServer([](Player& here) { EXPECT_EQ(Standin::UserDataOf(here).money, gold); });
  bool isHeard = false;  // by the partner, who has heard more calls of hers than of his
  CoinApi::GetCoinFromGameLib([&] { isHeard = true; });
  WaitUntil("the crystals are counted", [&] { return isHeard; });
  ExpectNowhere("sesame42");
}

TEST_F(TransferWalk, NobodyTakesOverHisOwnAccountOrADeletedOne) {
  using enum Net::Http::Transfer::TransferErrorCode;
  const auto ask = [&](const char* who, const char* path) {
    return CallAs<TransferApi::TransferRes>(who, path, TransferApi::TransferReq{"annsaccount", "sesame42"})
        .messageList.at(0)
        .code;
  };
  EXPECT_EQ(ask("ann", TransferApi::CreateTransferIdUrl), NoError);
  // Ann holds this ID already, so Bob cannot register it for himself.
  EXPECT_EQ(ask("bob", TransferApi::CreateTransferIdUrl), ForbiddenPatternIdError);
  EXPECT_EQ(ask("ann", TransferApi::ExecuteTransferUrl), SameAccountError);
  // The ID outlives the account it led to, and whoever uses it is told that there is no account.
  OnServer([](Player& ann) { ann.world.Delete(ann); });
  EXPECT_EQ(ask("bob", TransferApi::ExecuteTransferUrl), NoAccountError);
}

// Their ids are no secret. Whoever came first once opened an account of the network, and five guesses closed it.
TEST_F(TransferWalk, WhoKnowsTheIdOfALinkedNetworkNeitherSignsInThereNorKeepsItsOwnerOut) {
  AddPlayer("bob");
  Start("TransferSetting");
  const auto signIn = [&](const char* account, const char* password) {
    return AskPartner("bob", "socialLogin", {{"platform", 1}, {"accountId", account}, {"password", password}});
  };
  EXPECT_TRUE(signIn("local-player-f", "local-secret-f").Has("access_token"));
  // Three accounts with five passwords each make 15 failed tries, far more than the five that once
  // closed an account. Ann must still be able to link hers right after them.
  for (const char* account : {"", "somebody-else", "local-player-f"})
    for (const char* password : {"", "a guess", "another", "a third", "a fourth"})
      EXPECT_EQ(signIn(account, password)["code"].Int(), 1100) << account << " " << password;
  TapAll({"snsRegisterButtons#1", "okBtn"});
  SeeText("snsDescription", "Connected with Facebook.");
  // The pair that let Bob in above is refused once Ann has linked the account.
  EXPECT_EQ(signIn("local-player-f", "local-secret-f")["code"].Int(), 1100);
  TapAll({"snsUnregisterButtons#1", "okBtn"});
  SeeWords("has been unlinked");
}

// Whoever knew the old password had a token that never ended.
TEST_F(TransferWalk, ATokenForAnAccountEndsWithItsPasswordItsDeviceAndInMinutes) {
  using namespace Net::Http::ServerMigration;
  for (const char* other : {"bob", "overseas"}) AddPlayer(other);
  const auto name = [&](const char* password) {
    AskPartner("ann", "registerMigrationUserAccount", {{"account", "annsaccount"}, {"password", password}});
  };
  // Each row is something that must end a token handed out before it. The token was given for the
  // account as it then was, so a new password, a removed link, ten minutes, a deletion or a move
  // all make it worthless.
  const std::pair<const char*, std::function<void()>> ends[] = {
      {"name", [&] { name("new password"); }},
      {"code", [&] { AskPartner("ann", "requestMigrationCode", {{"renew", 1}}); }},
      {"code's password", [&] { AskPartner("ann", "registerMigrationPassword", {{"password", "new password"}}); }},
      {"network",
       [&] {
         const Json::Member platform{"platform", 1}, account{"accountId", "local-player-f"};
         const Json session = AskPartner("bob", "socialLogin", {platform, account, {"password", "local-secret-f"}});
         const Json::Member token{"accessToken", session["access_token"]};
         AskPartner("ann", "registerMigration3rdPartyUserAccount", {platform, account, token});
         AskPartner("bob", "clearMigration3rdPartyUserAccount", {platform, account, token});
       }},
      {"minutes", [&] { server.Run([](World& world) { world.SetNow(world.Now().AddMinutes(10)); }); }},
      {"deletion",
       [&] {
         // The new Ann has the same name but is another account, to which the old token must not
         // lead.
         OnServer([](Player& ann) { ann.world.Delete(ann); });
         AddPlayer("ann");
       }},
      {"another region", [&] {
         const auto move = CallAs<AgreeServerMigrationRes>("ann", ServerMigrationApi::AgreeServerMigrationUrl,
                                                           AgreeServerMigrationReq{});
         CallAs<ExecServerMigrationRes>("overseas", ServerMigrationApi::ExecServerMigrationUrl,
                                        ExecServerMigrationReq{move.migration_id});
       }}};
  // Done once before the loop, so that the two rows about the code change one that exists.
  AskPartner("ann", "requestMigrationCode", {});
  for (const auto& [what, end] : ends) {
    // The first pass leaves the event out and expects 0, which proves that the token would have
    // worked. The second differs only by the event and expects 8002.
    for (const bool isOver : {false, true}) {
      // Registered anew for each pass, since the one before may have moved the account or changed
      // its password.
      name("sesame42");
      const Json offer =
          AskPartner("bob", "verifyMigrationUserAccount", {{"account", "annsaccount"}, {"password", "sesame42"}});
      if (isOver) end();
      const Json answer =
          AskPartner("bob", "requestMigration",
                     {{"migration_token", offer["migration_token"]}, {"signingKey", "of bob's device"}});
      EXPECT_EQ(answer["code"].Int(), isOver ? 8002 : 0) << what;
    }
  }
}

TEST_F(TransferWalk, NobodyTakesAnAccountToAnotherRegionWhosePlayerWentOnHere) {
  using namespace Net::Http::ServerMigration;
  AddPlayer("overseas");
  const auto agree = [&] {
    return ExecServerMigrationReq{
        CallAs<AgreeServerMigrationRes>("ann", ServerMigrationApi::AgreeServerMigrationUrl, AgreeServerMigrationReq{})
            .migration_id};
  };
  const auto isMoved = [&](const ExecServerMigrationReq& move) {
    return CallAs<ExecServerMigrationRes>("overseas", ServerMigrationApi::ExecServerMigrationUrl, move).success;
  };
  OnServer([](Player& ann) { ann.account.sessionId = "that of this login"; });
  // Declared in this order, so older is agreed first and is replaced by old.
  const auto older = agree(), old = agree();
  EXPECT_FALSE(isMoved(older));
  // A new login shows that she went on playing here, which ends the agreement made before it.
  OnServer([](Player& ann) { ann.account.sessionId = "that of her next login"; });
  EXPECT_FALSE(isMoved(old));
  // Agreed and carried out within one login, so nothing stands in its way.
  EXPECT_TRUE(isMoved(agree()));
}

// By either door the owner opens it again at once, and time does for all others.
TEST_F(TransferWalk, NobodyGuessesAPasswordWithoutEnd) {
  using enum Net::Http::Transfer::TransferErrorCode;
  const auto atGame = [&](const char* who, const char* password) {
    // Ann sets the ID and its password, anybody else tries to get in with them. The first letter
    // of the name decides.
    const char* path = *who == 'a' ? TransferApi::CreateTransferIdUrl : TransferApi::ExecuteTransferUrl;
    return CallAs<TransferApi::TransferRes>(who, path, TransferApi::TransferReq{"annsaccount", password})
        .messageList.at(0)
        .code;
  };
  const auto atPartner = [&](const char* who, const char* password) {
    const char* name = *who == 'a' ? "registerMigrationUserAccount" : "verifyMigrationUserAccount";
    return AskPartner(who, name, {{"account", "annsaccount"}, {"password", password}})["code"].Int();
  };
  // Both doors go through the same steps and differ only in the codes for a wrong password and for
  // a locked account.
  const struct {
    std::function<int(const char*, const char*)> ask;
    int wrong, locked;
  } doors[] = {{atPartner, 7012, 7013}, {atGame, InvalidIdOrPasswordError, TransferError}};
  AddPlayer("bob");
  for (const auto& [ask, wrong, locked] : doors) {
    // Nobody may protect an account with an empty password.
    EXPECT_NE(ask("ann", ""), 0);
    // The second round starts while the first one's lock still holds. Its guesses get the code for
    // wrong and not for locked, which shows that Ann's registering lifted the lock.
    for (int round = 0; round < 2; round++) {
      EXPECT_EQ(ask("ann", "sesame42"), 0);
      for (int guess = 0; guess < 5; guess++) EXPECT_EQ(ask("bob", "guess1234"), wrong);
      // The sixth try has the right password and is turned away too, so a guesser learns nothing
      // from it.
      EXPECT_EQ(ask("bob", "sesame42"), locked);
    }
    // This time Ann does nothing, and three hours alone open the door.
    server.Run([](World& world) { world.SetNow(world.Now().AddHours(3)); });
    EXPECT_EQ(ask("bob", "sesame42"), 0);
  }
}

}  // namespace
}  // namespace Play
