#pragma once
#include <string>
#include <vector>

struct Player;
struct Prize;
struct Visit;

void fillMailBox(Player&);  // with what a veteran has been sent in the last days
void sendMail(Visit&, const std::string& title, const std::string& content, const std::vector<Prize>&);
