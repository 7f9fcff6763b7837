#include "Game/UI/Panel/LayoutReaderDemo.h"

#include "Engine/Platform/NotBuiltYet.h"

LayoutReaderDemo* LayoutReaderDemo::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

LayoutReaderDemo::LayoutReaderDemo()
{
    NOT_BUILT_YET;
}

LayoutReaderDemo::~LayoutReaderDemo() = default;

bool LayoutReaderDemo::init()
{
    NOT_BUILT_YET;
    return false;
}

void LayoutReaderDemo::onEnter()
{
    NOT_BUILT_YET;
}

void LayoutReaderDemo::onExit()
{
    NOT_BUILT_YET;
}

LayoutReaderDemoLoader* LayoutReaderDemoLoader::loader()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* LayoutReaderDemoLoader::createNode()
{
    NOT_BUILT_YET;
    return nullptr;
}
