/*
 * Builds a setUserEmail request with the address as its entry; the reply is ignored.
 */
#include "Game/Players/SocialNetwork/SetUserEmail.h"

SetUserEmail::SetUserEmail(const std::string& email)
{
    initWithMobile();
    setRequestType("setUserEmail");
    addActionParams("setUserEmail", true);
    addEntry("email", email.c_str());
}

void SetUserEmail::process(Zentik::IDataObject*) {}
