/*
 * Keeps one signed-in database for the whole game and brings its documents to the callers.
 * Initialize fills that shared state once the sign-in and a trial read have passed, and Read and
 * Listen refuse to work while it is empty. A read goes from the database to a background task that
 * decodes, and from there to the main thread; Stream is a Read whose callbacks already run in that
 * task. Failures on this way end in CheckException. Listen decodes each change as it arrives and
 * posts it, until its second action is called.
 */
#include "game/net/firestore/FirestoreAgent.h"

#include <algorithm>
#include <chrono>

#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Net::Firestore {
namespace {

using Clock = std::chrono::steady_clock;

// The one project that the device is signed in to.
struct SignIn {
  Ptr<DocumentDatabase> db;
  std::string projectId, eMail;
};
// Made at the first call and never destroyed, so that a late callback at exit still finds it.
SignIn& Current() {
  static auto& current = *new SignIn;
  return current;
}

// Turns a failed answer into an exception that names its step, such as
// "SignInWithEmailAndPasswordAsync was canceled." Cancellation is tested first, so it keeps its
// own wording even when there is an error text.
void Require(const ServiceAnswer& answer, const std::string& step) {
  if (answer.isCancelled) throw std::runtime_error(step + " was canceled.");
  if (!answer) throw std::runtime_error(step + " encountered an error: " + answer.error);
}

// Takes its texts by value because a coroutine outlives the call: a reference could dangle after
// the first co_await.
Routine SignInOrRegister(Ptr<DocumentDatabase> db, std::string eMail, std::string pass) {
  try {
    co_await FirestoreAgent::SignInWithEmailAndPassword(db, eMail, pass);
    co_return;
  } catch (const std::runtime_error& failure) {
    Log::Warning("{}", failure.what());
  }
  // Any failed sign-in leads here, not just an unknown account. What these two calls throw is not
  // caught here and reaches Initialize as the final failure.
  co_await FirestoreAgent::CreateUserWithEmailAndPassword(db, eMail, pass);
  co_await FirestoreAgent::SignInWithEmailAndPassword(db, eMail, pass);
}

// Both steps of a read count from the same start: "read after 120 ms" and "decoded after 150 ms"
// mean 30 ms for the background, waiting included.
void LogTime(const std::string& collectionName, const char* step, Clock::time_point start) {
  Log::Debug("{}: {} after {:.0f} ms", collectionName, step,
             std::chrono::duration<double, std::milli>(Clock::now() - start).count());
}

void ShowUnexpectedError() {
  const auto toTitle = [] { CurrentScreen::GoTo(SceneType::Login); };
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName,
                           GeneralPopupData{.description = LocalizationManager::Localize(21185), .okAct = toTitle});
}

// Whose id is no number has no place in the order, and is left out.
void SortByNumber(std::vector<Json::Member>& documents) {
  // Ids are texts, in which "10" comes before "2"; as int keys, "10", "2" and "1" give 1, 2, 10. A
  // multimap keeps documents whose ids give the same number, in the order they came.
  std::multimap<int, Json::Member> sorted;
  for (auto& document : documents) {
    if (const auto number = ParseInt(document.key)) {
      sorted.emplace(*number, std::move(document));
    } else {
      Log::Warning("The id of a document is no number: {}", document.key);
    }
  }
  documents.clear();
  for (auto& [number, document] : sorted) documents.push_back(std::move(document));
}

// Removes the other kinds first, so a change or removal at the end can't hide the last addition:
// added a, added b, removed c leaves b. Without additions the list ends up empty.
void KeepLastAddition(std::vector<DocumentChange>& changes) {
  std::erase_if(changes, [](const DocumentChange& change) { return change.type != DocumentChange::Type::Added; });
  if (!changes.empty()) changes.erase(changes.begin(), changes.end() - 1);
}

}  // namespace

// --- Signing in

Routine FirestoreAgent::Initialize(InitData initData, std::string eMail, std::string pass, Action callback,
                                   OnFailure error) {
  // The same project and address reuse the present sign-in and go straight to the callback.
  if (!Current().db || Current().projectId != initData.projectId || Current().eMail != eMail) {
    // Forgotten before the attempt, so that a failure leaves nobody signed in instead of the
    // former account.
    ForgetSignIn();
    const auto db = MakePtr<DocumentDatabase>(
        DocumentDatabase::Options{initData.appId.android, initData.apiKey, initData.projectId});
    try {
      co_await SignInOrRegister(db, eMail, pass);
      co_await ConnectionTest(db);
    } catch (const std::runtime_error& failure) {
      Log::Warning("{}", failure.what());
      if (error) error(failure);
      co_return;
    }
    // Set only after both steps have passed; until then Read and Listen see no database.
    Current() = {db, initData.projectId, eMail};
  }
  if (callback) callback();
}

void FirestoreAgent::ForgetSignIn() { Current() = {}; }

Routine FirestoreAgent::SignInWithEmailAndPassword(Ptr<DocumentDatabase> auth, std::string eMail, std::string pass) {
  Require(co_await auth->SignIn(eMail, pass), "SignInWithEmailAndPasswordAsync");
  Log::Debug("Signed in to the documents as {}", eMail);
}

Routine FirestoreAgent::CreateUserWithEmailAndPassword(Ptr<DocumentDatabase> auth, std::string eMail,
                                                       std::string pass) {
  Require(co_await auth->CreateUser(eMail, pass), "CreateUserWithEmailAndPasswordAsync");
  Log::Debug("The documents know {} now", eMail);
}

Routine FirestoreAgent::ConnectionTest(Ptr<DocumentDatabase> database) {
  // Only the success of the read counts; what the collection holds is ignored.
  const ServiceAnswer answer = co_await database->Read({"connectionTest"});
  if (!answer) throw std::runtime_error(answer.error);
}

// --- Reading

bool FirestoreAgent::CheckException(const std::string& fault, const OnErrors& onError) {
  // An empty text means no fault, so callers can pass an answer's error unchecked. With a fault it
  // returns true at once, before the posted handler has run.
  if (fault.empty()) return false;
  Log::Error("Documents can't be read: {}", fault);
  MainThread::Post([=] {
    if (onError)
      onError({{.reason = fault}});
    else
      ShowUnexpectedError();
  });
  return true;
}

void FirestoreAgent::Read(const std::string& collectionName, OnErrors onError, std::function<Action(Documents)> use) {
  // The fault is posted as well, so onError never runs inside this call.
  if (!Current().db) return void(CheckException("Nobody has signed in", onError));
  const auto start = Clock::now();
  KorvoCoroutine::Process(Current().db->Read({collectionName}), [=](ServiceAnswer answer) {
    LogTime(collectionName, "read", start);
    if (CheckException(answer.error, onError)) return;
    // The answer is moved into a shared pointer, so that copies of the task share the documents.
    Background::Run([=, answer = std::make_shared<const ServiceAnswer>(std::move(answer))] {
      try {
        const Action then = use(DocumentDatabase::DocumentsOf(*answer));
        LogTime(collectionName, "decoded", start);
        // Runs after this try block has been left, so what it throws is not caught here. Only
        // exceptions from use and DocumentsOf become the read's fault.
        if (then) MainThread::Post(then);
      } catch (const std::exception& fault) {
        CheckException(fault.what(), onError);
      }
    });
  });
}

void FirestoreAgent::Stream(const std::string& collectionName, std::function<void(const Json&)> each,
                            Action endCallback, OnErrors onError, bool sortByDocumentId) {
  Read(collectionName, std::move(onError), [=](Documents documents) {
    Log::Debug("{}: {} documents", collectionName, documents.size());
    if (sortByDocumentId) SortByNumber(documents);
    // Checked after the sort, so a collection in which no id is a number counts as empty too. Read
    // catches this and hands the text to CheckException.
    if (documents.empty()) throw std::runtime_error("データがありません。");
    // If a callback throws, the rest are skipped and endCallback is not called, but records
    // already handed over stay with the caller.
    for (const auto& document : documents) each(document.value);
    if (endCallback) endCallback();
    return Action();
  });
}

// --- Listening

std::array<FirestoreAgent::Action, 2> FirestoreAgent::Listen(ListenMode mode, const std::string& collectionName,
                                                             const QueryFunc& queryFunc, Decode decode,
                                                             std::function<void(const void*, ChangeType)> deliver) {
  // Shared by the snapshot handler, the posted deliveries and both returned actions, so it lives
  // as long as the last of them. The flags are atomic because these may run on different threads.
  struct Listener {
    std::function<void(const void*, ChangeType)> deliver;
    std::atomic<bool> unlock = false, isFinished = false;
  };
  if (!Current().db) {
    Log::Error("Can't listen to {}: nobody has signed in", collectionName);
    // Actions that do nothing, since calling an empty std::function would throw.
    return {[] {}, [] {}};
  }
  const auto listener = std::make_shared<Listener>();
  listener->deliver = std::move(deliver);
  const auto onSnapshot = [=](std::vector<DocumentChange> changes) {
    Log::Debug("{}: {} changes", collectionName, changes.size());
    if (mode == ListenMode::Latest || mode == ListenMode::LatestListenCallback) {
      // Snapshots before the unlock are dropped, not kept for later.
      if (!listener->unlock) return;
      KeepLastAddition(changes);
    }
    // The record is decoded here, while the capture is made, so the main thread only delivers. The
    // type is copied because the change is gone by then.
    for (const DocumentChange& change : changes)
      MainThread::Post([listener, record = decode(change.contents), type = change.type] {
        // Asked at delivery, since a change may have been posted before the stop and still be
        // waiting.
        if (!listener->isFinished) listener->deliver(record.get(), type);
      });
  };
  const DocumentQuery collection{collectionName};
  const Action stop = Current().db->Listen(queryFunc ? queryFunc(collection) : collection, onSnapshot);
  return {[listener] { listener->unlock = true; },
          [listener, stop] {
            // Set before stop(), so that a snapshot arriving in between is no longer delivered.
            listener->isFinished = true;
            stop();
          }};
}

}  // namespace Varek::Net::Firestore
