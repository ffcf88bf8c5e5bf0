// All save files in one container, for a service that keeps them in its cloud. Texts are read and written in memory; the
// container is written in the background, and then sent to the cloud.
//
// Nothing that was played may get lost: what isn't written or sent yet is tried again, at the next start, too. When both
// the cloud and this device have a container, the cloud's wins, unless this one holds something that was never sent. The
// other one stays beside it.
#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

class one_file_save {
public:
    one_file_save();                 // asks the cloud first, if the service has one
    ~one_file_save();
    one_file_save(const one_file_save&) = delete;

    bool ready() const { return step == open; }
    std::string read(std::string_view name) const;      // "" when there is none
    void write(std::string_view name, std::string text);
    bool fails() const { return refused; }              // the disk takes nothing at the moment
    void run_frame();                // async_save_queue_manager
    void finish();                   // writes what waits, now

private:
    void fetch_from_cloud();
    void open_container(bool downloaded);
    void take(const std::string& container_text);
    std::string container_text() const;
    void start_writing();
    void written(bool safely);
    void start_sending();
    void sent();

    enum { asking, fetching, open } step = asking;
    int waited = 0;                  // frames for an answer of the cloud
    int write_pause = 0, send_pause = 0;                // frames until what failed is tried again

    std::map<std::string, std::string, std::less<>> saveFileMap;
    std::set<std::string, std::less<>> asyncSaveQueue;  // names changed since the last write began
    std::set<std::string, std::less<>> being_written;
    bool asyncSaving = false, refused = false;
    bool send_due = false, sending = false;
};
