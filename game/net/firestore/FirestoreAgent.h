#pragma once
#include <array>

#include "framework/documents/DocumentDatabase.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "game/net/firestore/DocumentDecoder.h"

namespace Varek::Net::Firestore {

// The game's one door to the cloud documents, in which the server publishes guild battles. A screen has signed in by
// BaseController::CheckFirestore before it opens; documents become records by the names of their fields:
//
//   FirestoreAgent::GetCollection<GvgReplayBattleContext>("GvgBattleContext_1_5", Guarded(this, show), onError);
//
// All is called on the main thread, decoded in the background, and answered on the main thread unless said otherwise.
// Every read ends: in its callback, in onError, or without one in a popup that leads to the title.
class FirestoreAgent {
 public:
  struct AppIdDependOnTerminal {
    std::string ios, android, windows;
  };
  struct InitData {
    AppIdDependOnTerminal appId;
    std::string apiKey, projectId;
  };
  enum class ListenMode {
    Latest,  // of each snapshot only the last addition, and nothing before the unlock
    All,
    LatestListenCallback,  // these two tell the snapshot callback, and of removals too
    AllListenCallback
  };

  using Action = std::function<void()>;
  using OnFailure = std::function<void(const std::exception&)>;
  using OnErrors = std::function<void(const std::vector<BriscResError>&)>;
  using ChangeType = DocumentChange::Type;
  using QueryFunc = std::function<DocumentQuery(const DocumentQuery& collection)>;
  template <class T>
  using OnRecord = std::type_identity_t<std::function<void(const T&)>>;
  template <class T>
  using OnChange = std::type_identity_t<std::function<void(const T&, ChangeType)>>;

  // Signs in to the project, with a new account when there is none. Exactly one of the callbacks is called.
  static Routine Initialize(InitData initData, std::string eMail, std::string pass, Action callback, OnFailure error);
  static void ForgetSignIn();

  // Its steps; each throws std::runtime_error when it fails.
  static Routine SignInWithEmailAndPassword(Ptr<DocumentDatabase> auth, std::string eMail, std::string pass);
  static Routine CreateUserWithEmailAndPassword(Ptr<DocumentDatabase> auth, std::string eMail, std::string pass);
  static Routine ConnectionTest(Ptr<DocumentDatabase> database);

  // T is a vector or map with a record for each document, or a record with a document for each field.
  template <class T>
  static void GetCollection(const std::string& collectionName, OnRecord<T> callback, OnErrors onError = {}) {
    Read(collectionName, std::move(onError), [callback](Documents documents) -> Action {
      const auto value = std::make_shared<T>(FillTypeMap<T>(Json::Object(std::move(documents))));
      return callback ? [=] { callback(*value); } : Action();
    });
  }

  // A record for each document. The first two callbacks run in the background. An empty collection is an error.
  template <class T>
  static void GetCollectionStreaming(const std::string& collectionName, OnRecord<T> everyDataCallback,
                                     Action endCallback, OnErrors onError, bool sortByDocumentId) {
    const auto each = [everyDataCallback](const Json& contents) {
      if (everyDataCallback) everyDataCallback(FillTypeMap<T>(contents));
    };
    Stream(collectionName, each, std::move(endCallback), std::move(onError), sortByDocumentId);
  }

  // Gives two actions: the first unlocks the modes of the latest, the second stops it. Nothing comes after that.
  template <class T>
  static std::array<Action, 2> ListenCollection(ListenMode mode, const std::string& collectionName,
                                                OnRecord<T> broadcastAddedCallback,
                                                OnRecord<T> broadcastModifiedCallback = {},
                                                OnChange<T> broadcastSnapshotCallback = {},
                                                const QueryFunc& queryFunc = {}) {
    const auto decode = [](const Json& contents) { return std::make_shared<T>(FillTypeMap<T>(contents)); };
    return Listen(mode, collectionName, queryFunc, decode, [=](const void* decoded, ChangeType type) {
      const T& record = *static_cast<const T*>(decoded);
      if (mode == ListenMode::LatestListenCallback || mode == ListenMode::AllListenCallback) {
        if (broadcastSnapshotCallback) broadcastSnapshotCallback(record, type);
      } else if (type == ChangeType::Added && broadcastAddedCallback) {
        broadcastAddedCallback(record);
      } else if (type == ChangeType::Modified && broadcastModifiedCallback) {
        broadcastModifiedCallback(record);
      }
    });
  }

  // Of one document, or of a collection's documents by their ids. Safe from any thread.
  template <class T>
  static T FillTypeMap(const Json& documentDic) {
    T value{};
    DocumentDecoder::FillCollection(documentDic, &value, valueType<T>);
    return value;
  }

  // Whether there is a fault; it is told to onError, or to the player. Safe from any thread.
  static bool CheckException(const std::string& fault, const OnErrors& onError);

 private:
  using Documents = std::vector<Json::Member>;
  using Decode = std::function<std::shared_ptr<void>(const Json& contents)>;

  // What the background makes of the documents is then done on the main thread; what it throws is the read's fault.
  static void Read(const std::string& collectionName, OnErrors onError, std::function<Action(Documents)> use);
  static void Stream(const std::string& collectionName, std::function<void(const Json&)> each, Action endCallback,
                     OnErrors onError, bool sortByDocumentId);
  static std::array<Action, 2> Listen(ListenMode mode, const std::string& collectionName, const QueryFunc& queryFunc,
                                      Decode decode, std::function<void(const void*, ChangeType)> deliver);
};

}  // namespace Varek::Net::Firestore

namespace Varek {
using Net::Firestore::FirestoreAgent;
}  // namespace Varek
