#include "Game/UI/Text/NewCursorTextFiled.h"

#include "Engine/Platform/NotBuiltYet.h"

NewCursorTextFiled* NewCursorTextFiled::textFieldWithPlaceHolder(const char*, const engine::Size&, const std::string&,
                                                                 float, int, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

NewCursorTextFiled::NewCursorTextFiled()
{
    NOT_BUILT_YET;
}

bool NewCursorTextFiled::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool NewCursorTextFiled::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}
