#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameUtil::updateTodo(engine::Dictionary*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool GameUtil::isTodoAllowed(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void GameUtil::playTodoAddAnimation(int, int)
{
    NOT_BUILT_YET;
}

void GameUtil::saveTodoData()
{
    NOT_BUILT_YET;
}

bool GameUtil::getBuildingCCBIName(const std::string&, std::string&, std::string&, bool)
{
    NOT_BUILT_YET;
    return false;
}

int GameUtil::getBuildingSkinId(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

void GameUtil::onBuildingSkinChanged(const std::string&, int)
{
    NOT_BUILT_YET;
}

void GameUtil::loadBuildingSkin(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameUtil::loadBuildingSkin(OuterAreaBase*)
{
    NOT_BUILT_YET;
}

AreaBase* GameUtil::createBuildingByArea(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::addIconAsync(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameUtil::addIconByPath(engine::Node*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void GameUtil::addLimitTaskIconAsync(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameUtil::addLimitTaskBannerAsync(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameUtil::addLimitTaskNpcAsync(engine::Node*, int, const engine::Point&)
{
    NOT_BUILT_YET;
}

std::string GameUtil::filterStrForAndroid(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

void GameUtil::callScriptHandleUtil(int, const char*, engine::Object*)
{
    NOT_BUILT_YET;
}

void GameUtil::reportCrashDebugMessageInLua(const char*)
{
    NOT_BUILT_YET;
}

bool GameUtil::openAppURL(const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void GameUtil::exitFishing()
{
    NOT_BUILT_YET;
}

void GameUtil::setReloadWhileConfigUpdate(bool)
{
    NOT_BUILT_YET;
}

void GameUtil::playBackGroundSoundIfEnable(SceneType)
{
    NOT_BUILT_YET;
}

void GameUtil::playBackGroundMusic(const char*)
{
    NOT_BUILT_YET;
}
