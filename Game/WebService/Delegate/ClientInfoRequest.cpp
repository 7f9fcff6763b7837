/*
 * Defines ClientInfoRequest's constructor and its writer for the POST body, both marked
 * NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/ClientInfoRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

ClientInfoRequest::ClientInfoRequest(const char*, const char*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void ClientInfoRequest::writeParametersPost(std::vector<char>&)
{
    NOT_BUILT_YET;
}
