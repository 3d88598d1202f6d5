#pragma once

// Players for whom the operator switches something on or off. The lists are settings: ids separated by commas.
namespace UserIDList {

bool myUIDIsInList();  // special access: activities that are open to some players only
bool isInnerUser();    // of the operator's own, while the server's configuration asks for debugging
bool isBlackUser();    // is offered no recharge

}  // namespace UserIDList
