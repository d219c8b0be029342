import { NgModule } from '@angular/core';
import { NuvraChatComponent } from './nuvra-chat.component';

/** For pages that place the chat button; its sheet is loaded when it opens. */
@NgModule({ imports: [NuvraChatComponent], exports: [NuvraChatComponent] })
export class LiveChatModule {}
