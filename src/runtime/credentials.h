#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

// Keeps one secret for each name, encrypted by the system. Where no such store answers nothing is remembered, and
// nothing is written anywhere else.
class CredentialStore {
public:
    virtual ~CredentialStore() = default;
    // "" when there is none; never asks the player anything. The system may take its time to answer.
    virtual void load(std::string_view name, std::function<void(const std::string&)> found) = 0;
    virtual void keep(std::string_view name, std::string_view secret) = 0;
};
CredentialStore& credentials();
void useCredentials(std::unique_ptr<CredentialStore>);  // null: the system's own
