/*
 * A test fixture that follows a player's action from its saving to the server's answer, without a
 * server. A test saves actions, runs frames so that scheduled work gets its turn, and looks at the
 * oldest request that the recorder holds. Answering that request removes it, so the next one
 * becomes the oldest. The queue and the current scene are shared by the whole process, which is
 * why they are reset before and after each test.
 */
#pragma once

#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Library/Debugging/CError.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>

/// The player's actions, with a recorder in the server's place.
class ActionQueue : public testing::Test
{
protected:
    ActionQueue()
    {
        clear();
        queue.setFarmKnown(true);
    }
    ~ActionQueue() override { clear(); }

    void clear()
    {
        GameServices::forgetActions();
        controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    }
    // The scene is set before the action is saved and stays set afterwards, until the next call or
    // clear().
    static void act(const char* method, SceneType scene = SceneTypeDefault)
    {
        controllers()->getSceneManager()->setCurrentScene(scene);
        QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, nullptr, 0, 1, false);
    }
    /// What is scheduled between two frames runs from the second one on.
    static void runFrame(float seconds = 0.01f)
    {
        engine::Director::instance()->updateScene(0);
        engine::Director::instance()->updateScene(seconds);
    }

    /// Ends the oldest request. The number of its error, or 0.
    int answer(const std::string& text)
    {
        // The request leaves the list before its delegate is called, so one that is sent during
        // the call can't be mixed up with it. The local pointer keeps it alive until its error has
        // been read. Without a waiting request, at() throws.
        const std::unique_ptr<Zentik::CWebRequestBase> request = std::move(web.requests.at(0));
        web.requests.erase(web.requests.begin());
        // The closing zero byte goes along: "ok" arrives as 3 bytes.
        request->getResponseData().assign(text.c_str(), text.c_str() + text.size() + 1);
        request->getDelegate()->onWebRequestSuccessed(request.get());
        return request->hasError() ? request->getError()->getErrorCode() : 0;
    }
    /// The oldest request's.
    rapidjson::Document readBody() const
    {
        // Stays a JSON null when no request waits, which sent() turns into an empty text.
        rapidjson::Document document;
        if (!web.requests.empty())
            document.Parse(WebRecorder::getBody(*web.requests.front()).c_str());
        return document;
    }
    /// Which handler is sent which methods: "MobileDataHandler.handle: plow_seeds fish". Empty when nothing is sent.
    std::string sent() const
    {
        const rapidjson::Document document = readBody();
        if (!document.IsObject())
            return "";
        std::string text = std::string(document["Target"].GetString()) + ":";
        // The methods keep the order of the queue. An empty queue in a request still gives the
        // target and its colon, unlike no request at all.
        for (const auto& entry : document["data"][1]["queue"].GetArray())
            text += std::string(" ") + entry["method"].GetString();
        return text;
    }

    // Members are initialized in this order, so the services are set up before the recorder is
    // installed and the managers are fetched, and they are destroyed last.
    const GameServices services;
    WebRecorder& web = *WebRecorder::install(*getApp());
    QMGameStateManager& queue = *QMGameStateManager::sharedManager();
    ConfigData& config = *GlobalData::instance()->getConfigData();
};
