/*
 * Defines the random-item effect and the loader that lets a layout file create it. Both factories
 * and createNode() return null, and the bool callbacks return false.
 */
#include "Game/RandomDrop/RandomItemDropDemo.h"

#include "Engine/Platform/NotBuiltYet.h"

RandomItemDropDemo* RandomItemDropDemo::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

RandomItemDropDemo::~RandomItemDropDemo() = default;

bool RandomItemDropDemo::init()
{
    NOT_BUILT_YET;
    return false;
}

void RandomItemDropDemo::onEnter()
{
    NOT_BUILT_YET;
}

void RandomItemDropDemo::onExit()
{
    NOT_BUILT_YET;
}

bool RandomItemDropDemo::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // No node is claimed, whatever its name.
    return false;
}

void RandomItemDropDemo::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

engine::Sprite* RandomItemDropDemo::getSprite()
{
    NOT_BUILT_YET;
    // Null means there is no picture, so check before use.
    return nullptr;
}

void RandomItemDropDemo::setSprite(engine::Sprite*)
{
    // The sprite passed in is not stored, and getSprite() does not return it afterwards.
    NOT_BUILT_YET;
}

void RandomItemDropDemo::pushPromptWindow()
{
    NOT_BUILT_YET;
}

RandomItemDropDemoLoader* RandomItemDropDemoLoader::loader()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* RandomItemDropDemoLoader::createNode()
{
    NOT_BUILT_YET;
    // The caller gets no node to add to the layout's tree.
    return nullptr;
}
