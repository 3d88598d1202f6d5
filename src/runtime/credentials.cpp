/*
 * Keeps one secret for each name in the desktop's secret service through libsecret. Each load or
 * keep runs on a worker thread of the store, and a new request first cancels and joins the one
 * before, so two never overlap. What a load finds is handed to fromOutside together with a token
 * for the whole run. The system store is made on first use, unless useCredentials has put another
 * in its place.
 */
#include "runtime/credentials.h"

#include <libsecret/secret.h>

#include <thread>

#include "runtime/outside.h"

namespace {

const SecretSchema schema{"org.nivelco.Login",
                          SECRET_SCHEMA_NONE,
                          {{"application", SECRET_SCHEMA_ATTRIBUTE_STRING}, {nullptr, {}}},
                          0,
                          nullptr,
                          nullptr,
                          nullptr,
                          nullptr,
                          nullptr,
                          nullptr,
                          nullptr};

std::string search(const std::string& name, GCancellable* cancel) {
    GHashTable* attributes = secret_attributes_build(&schema, "application", name.c_str(), nullptr);
    // A locked store stays locked: nobody should be asked for its password before the game has begun.
    GList* found =
        secret_service_search_sync(nullptr, &schema, attributes, SECRET_SEARCH_LOAD_SECRETS, cancel, nullptr);
    // Stays empty when the search fails, finds nothing or finds an item whose secret was not
    // loaded, so all of these look alike to the caller.
    std::string secret;
    if (SecretValue* value = found ? secret_item_get_secret(SECRET_ITEM(found->data)) : nullptr) {
        const char* text = secret_value_get_text(value);
        secret = text ? text : "";
        secret_value_unref(value);
    }
    g_list_free_full(found, g_object_unref);
    g_hash_table_unref(attributes);
    return secret;
}

// The store may be slow, or ask the player to unlock it, so all work waits beside the frames.
class SystemStore final : public CredentialStore {
public:
    ~SystemStore() override { finish(); }

    void load(std::string_view name, std::function<void(const std::string&)> found) override {
        begin([name = std::string(name), found = std::move(found), life = wholeRun().token()](GCancellable* cancel) {
            fromOutside(life, [found, secret = search(name, cancel)] { found(secret); });
        });
    }
    void keep(std::string_view name, std::string_view secret) override {
        begin([name = std::string(name), secret = std::string(secret)](GCancellable* cancel) {
            secret_password_store_sync(&schema, SECRET_COLLECTION_DEFAULT, name.c_str(), secret.c_str(), cancel,
                                       nullptr, "application", name.c_str(), nullptr);
        });
    }

private:
    template <class Work>
    void begin(Work work) {
        // Must come first: assigning to a std::thread that is still joinable ends the program.
        finish();
        _cancel = g_cancellable_new();
        _work = std::thread(std::move(work), _cancel);
    }
    void finish() {
        if (!_work.joinable()) return;
        g_cancellable_cancel(_cancel);
        // The worker borrows the cancellable until it returns, so the reference is dropped only
        // after the join.
        _work.join();
        g_object_unref(_cancel);
    }

    std::thread _work;
    GCancellable* _cancel = nullptr;
};

std::unique_ptr<CredentialStore> current;

}  // namespace

CredentialStore& credentials() {
    if (!current) current = std::make_unique<SystemStore>();
    return *current;
}

// The old store is destroyed here, and references taken from credentials() end with it. After
// null, the next credentials() call makes a SystemStore.
void useCredentials(std::unique_ptr<CredentialStore> store) { current = std::move(store); }
