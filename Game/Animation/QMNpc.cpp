/*
 * Creates and initialises a QMNpc by name; create gives null and init gives false for any name.
 */
#include "Game/Animation/QMNpc.h"

#include "Engine/Platform/NotBuiltYet.h"

QMNpc* QMNpc::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMNpc::QMNpc()
{
    NOT_BUILT_YET;
}

QMNpc::~QMNpc() = default;

bool QMNpc::init(const char*)
{
    NOT_BUILT_YET;
    return false;
}
