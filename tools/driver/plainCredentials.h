/*
 * Reads and writes each secret as a text file of its own name in one folder.
 */
#pragma once
#include "runtime/credentials.h"
#include "runtime/files.h"

// Keeps the passwords of made-up accounts in plain files.
class PlainCredentials final : public CredentialStore {
public:
    explicit PlainCredentials(const std::filesystem::path& folder) : _folder(folder) {}
    void load(std::string_view name, std::function<void(const std::string&)> found) override {
        // Calls found before load returns; a name without a file gives an empty text.
        found(_folder.readText(name).value_or(""));
    }
    void keep(std::string_view name, std::string_view secret) override { _folder.write(name, secret); }

private:
    Folder _folder;
};
