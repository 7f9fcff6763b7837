#include "Game/UI/Panel/LayoutReaderDelegator.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Node* LayoutReaderDelegator::createCustomClassWithName(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LayoutReaderDelegator::panelResizeNecessary(const char*)
{
    NOT_BUILT_YET;
    return false;
}
