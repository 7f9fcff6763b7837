/*
 * Builds a setAccessToken request with the token as its one entry; the reply is ignored.
 */
#include "Game/Players/SocialNetwork/SetAccessToken.h"

SetAccessToken::SetAccessToken(const std::string& token)
{
    initWithMobile();
    setRequestType("setAccessToken");
    addOpenGraphActionParams("setAccessToken");
    addEntry("token", token.c_str());
}

void SetAccessToken::process(Zentik::IDataObject*) {}
